in vec3 world, facing;
flat in float plainKind;
out vec4 result;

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

// Where different kinds meet.
vec3 border(vec2 p)
{
    vec2 cell = p - groundArea.xy;
    vec2 share = texture(groundShares, cell * groundArea.zw).rg;
    vec3 colour = soils(p);

    // The shore: a belt of sand, wet where it meets the water.
    if (share.y > 0.1)
    {
        float shore = share.y + (middle - 0.5) * 0.07;
        colour = mix(colour, paint(0xF2DCA6) * (0.94 + 0.1 * fine), smoothstep(0.23, 0.27, shore));
        colour *= mix(1.0, 0.72, smoothstep(0.42, 0.52, shore));
    }

    // Paths: what is laid lies inside a kerb; the grass beside the kerb lies in its shade.
    float path = share.x;
    if (path > 0.1)
    {
        float number = texelFetch(groundCovers, clamp(ivec2(floor(cell)), ivec2(0), textureSize(groundCovers, 0) - 1), 0).r;
        float soft = max(fwidth(path), 0.01);
        vec3 laid = painted(number, p);
        if (path < 0.95)
        {
            float edge = edgeOf(number);
            if (edge > 0.75)
            {
                colour *= 1.0 - 0.30 * smoothstep(0.12, 0.5, path);
                float kerb = 1.0 - smoothstep(0.76 - soft, 0.76 + soft, path);
                laid *= 1.0 - 0.22 * (1.0 - smoothstep(0.76, 0.93, path)) * (1.0 - kerb);
                laid = mix(laid, paint(0xFFF1D6), kerb);
            }
            else if (edge < 0.25) path += (middle - 0.5) * 0.3 + (fine - 0.5) * 0.2;
        }
        colour = mix(colour, laid, smoothstep(0.5 - soft, 0.5 + soft, path));
    }
    return colour;
}

void main()
{
    vec2 p = world.xz;
#if DETAILS
    feel(p);
#endif
#if PLAIN
    vec3 colour = painted(plainKind, p);
#else
    vec3 colour = border(p);
#endif
    vec3 light = lit(colour, normalize(facing), world, 1.0, 0.0);
#if !DETAILS && LAMPS
    // The corners of a square lie too far apart for the light of a lamp.
    light += colour * lamplight(world, vec3(0, 1, 0), 1.0);
#endif
    result = vec4(seen(light, world), 1);
}
