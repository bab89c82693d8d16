// What covers the ground, from below to above.
in vec3 world, facing;
flat in vec4 plain;

// The kind that is seen most of, and light that is no kind's own.
float topmost;
vec3 glow = vec3(0);

#if !DETAILS
uniform sampler2DArray groundTiles;

float wide = 0.5, middle = 0.5, fine = 0.5;

vec3 painted(float number, vec2 p)
{
    vec4 tile = texture(groundTiles, vec3(p / 8.0, number * 255.0));
    middle = tile.a;
    return tile.rgb * tile.rgb;
}
#else
vec3 painted(float number, vec2 p)
{
    Kind kind = kindOf(number);
    return kind.style < Slabs ? soil(kind, p) : paving(kind, p);
}
#endif

#if DETAILS
// The soils of the nearest four cells, with borders that wander a little.
vec3 soils(vec2 p)
{
    vec2 at = p - groundArea.xy + 0.5 + (vec2(middle, wide) - 0.5) * 0.35 + (fine - 0.5) * 0.16;
    vec4 kinds = texelFetch(groundSoils, clamp(ivec2(floor(at)), ivec2(0), textureSize(groundSoils, 0) - 1), 0);
    if (kinds.x == kinds.y && kinds.z == kinds.w && kinds.x == kinds.z) return painted(kinds.x, p);

    vec2 f = fract(at);
    vec4 near = vec4((1.0 - f.x) * (1.0 - f.y), f.x * (1.0 - f.y), (1.0 - f.x) * f.y, f.x * f.y);
    vec4 groups;
    for (int i = 0; i < 4; i++) groups[i] = valuesOf(kinds[i], EmissionAndGroup).a;
    // The highest group reaches a fifth of a cell over the others.
    near *= 1.0 + 1.33 * step(max(max(groups.x, groups.y), max(groups.z, groups.w)), groups);
    vec3 colour = vec3(0);
    float sum = 0.0;
    for (int i = 0; i < 4; i++)
    {
        vec4 same = vec4(equal(kinds, vec4(kinds[i])));
        float share = pow(dot(near, same), 14.0) / dot(same, vec4(1));
        colour += painted(kinds[i], p) * share;
        sum += share;
    }
    return colour / sum;
}
#else
// The soil of the nearest cell, with a border that wanders a little.
vec3 soils(vec2 p)
{
    vec2 at = p - groundArea.xy + 0.07 * sin(p.yx * 2.3 + 2.0 * sin(p * 0.9)) + 0.05 * sin(p.yx * 9.1 + p * 3.7);
    float kind = texelFetch(groundSoils, clamp(ivec2(floor(at)) + 1, ivec2(0), textureSize(groundSoils, 0) - 1), 0).x;
    return painted(kind, p);
}
#endif

// The shore: a belt of sand, wet where it meets the water.
vec3 shored(vec3 colour, float water)
{
    if (water <= 0.1) return colour;
    float shore = water + (middle - 0.5) * 0.07;
    colour = mix(colour, paint(0xF2DCA6) * (0.94 + 0.1 * fine), smoothstep(0.23, 0.27, shore));
    return colour * mix(1.0, 0.72, smoothstep(0.42, 0.52, shore));
}

// A dry floor begins behind its margin, with a band, and takes on its own colour towards the middle.
vec3 floored(vec3 colour, float number, float inside, vec2 p)
{
    vec4 rim = valuesOf(number, ShadeAndMargin), border = valuesOf(number, Border);
    vec3 laid = painted(number, p) * mix(rim.rgb, vec3(1), smoothstep(rim.a, 1.0, inside));
    float within = inside - rim.a + 0.05 * sin(p.x * 3.1 + 2.0 * sin(p.y * 1.9)) * sin(p.y * 2.7) + (fine - 0.5) * 0.1;
    float band = border.a * smoothstep(0.24, 0.16, within), covered = smoothstep(-0.03, 0.03, within);
    if (within > 0.0) topmost = number;
#if LAMPS
    glow = valuesOf(number, BorderEmission).rgb * band * covered;
#endif
    return mix(colour, mix(laid, border.rgb * (0.88 + 0.24 * middle), band), covered);
}

// Where a path ends: it has a share of one half there.
float pathOf(float number, float share)
{
    return share < 0.95 && edgeOf(number) < 0.25 ? share + (middle - 0.5) * 0.3 + (fine - 0.5) * 0.2 : share;
}

// What is laid lies inside a kerb.
vec3 paved(float number, float share, float soft, vec2 p)
{
    vec3 laid = painted(number, p);
    if (share >= 0.95 || edgeOf(number) < 0.75) return laid;
    vec4 border = valuesOf(number, Border);
    float kerb = 1.0 - smoothstep(0.76 - soft, 0.76 + soft, share);
    laid *= 1.0 - 0.22 * (1.0 - smoothstep(0.76, 0.93, share)) * (1.0 - kerb);
#if LAMPS
    glow = valuesOf(number, BorderEmission).rgb * kerb * step(0.5, share);
#endif
    return mix(laid, border.a > 0.0 ? border.rgb : paint(0xFFF1D6), kerb);
}

vec4 finished(vec3 colour, vec3 normal)
{
    vec3 light = lit(colour, normal, world, 1.0, 0.0);
#if LAMPS
    light += (colour * valuesOf(topmost, EmissionAndGroup).rgb + glow) * min(lampLight, 1.0);
#if !DETAILS
    // The corners of a square lie too far apart for the light of a lamp.
    light += colour * lamplight(world, vec3(0, 1, 0), 1.0);
#endif
#endif
    return vec4(seen(light, world), 1);
}
