in vec3 world, facing;
out vec4 result;

const int Slabs = 2, Bricks = 3, Planks = 4, Cobbles = 5;

float wide, middle, fine;

vec3 soil(float number, vec2 p)
{
    Kind kind = kindOf(number);
    vec3 colour = mix(kind.from, kind.to, wide * 0.55 + middle * 0.45) * (1.0 + kind.grain * 0.18 * (fine - 0.5));
    // Squares that were mown this way and that also show the cells.
    colour *= 1.0 + kind.mown * (mod(floor(p.x) + floor(p.y), 2.0) < 1.0 ? 0.03 : -0.02);
    colour = mix(colour, kind.accent, smoothstep(0.58, 0.8, wide * 0.5 + fine * 0.2 + middle * 0.35) * kind.patches);
#if DETAILS
    if (kind.specks > 0.0)
    {
        vec2 q = p * 5.0 * kind.scale, cell = floor(q), luck = random2(cell);
        float near = length(q - cell - 0.25 - 0.5 * luck) - 0.10 - 0.10 * luck.x;
        colour = mix(colour, kind.accent * (0.9 + 0.25 * luck.y), step(1.0 - kind.specks, fract(luck.x * 7.0 + luck.y)) * smoothstep(0.06, 0.0, near));
    }
#endif
    return colour;
}

// The soils of the nearest four cells, with borders that wander a little.
vec3 soils(vec2 p)
{
    vec2 at = p - groundArea.xy + 0.5 + (vec2(middle, wide) - 0.5) * 0.35 + (fine - 0.5) * 0.16;
    ivec2 last = textureSize(groundSoils, 0) - 1;
    vec4 kinds = texelFetch(groundSoils, clamp(ivec2(floor(at)), ivec2(0), last), 0);
    if (kinds.x == kinds.y && kinds.z == kinds.w && kinds.x == kinds.z) return soil(kinds.x, p);

    vec2 f = fract(at);
    vec4 near = vec4((1.0 - f.x) * (1.0 - f.y), f.x * (1.0 - f.y), (1.0 - f.x) * f.y, f.x * f.y);
    vec3 colour = vec3(0);
    float sum = 0.0;
    for (int i = 0; i < 4; i++)
    {
        vec4 same = vec4(equal(kinds, vec4(kinds[i])));
        float share = pow(dot(near, same), 14.0) / dot(same, vec4(1));
        colour += soil(kinds[i], p) * share;
        sum += share;
    }
    return colour / sum;
}

// How much of a place is a gap between pieces of this size, laid in rows.
float gaps(vec2 at, vec2 size, float width)
{
    vec2 inside = (0.5 - abs(fract(at) - 0.5)) * size;
    return 1.0 - smoothstep(0.008, 0.022 + width, min(inside.x, inside.y));
}

vec3 paving(Kind kind, vec2 p)
{
    vec3 colour = mix(kind.from, kind.to, 0.5);
#if DETAILS
    float width = max(fwidth(p.x) + fwidth(p.y), 0.01);
    float gap = 0.0;
    vec2 piece = floor(p), luck = vec2(middle, 0);
    if (kind.style == Cobbles)
    {
        vec4 stone = scattered(vec3(p * 4.0 / kind.scale, 0.5));
        gap = 1.0 - smoothstep(0.05, 0.16 + width * 2.0, stone.w);
        luck = random2(floor((p * 4.0 / kind.scale - stone.xz) * 16.0));
    }
    else if (kind.style <= Planks)
    {
        vec2 size = (kind.style == Slabs ? vec2(0.5, 0.3333) : kind.style == Bricks ? vec2(0.3, 0.15) : vec2(1.6, 0.2)) * kind.scale;
        vec2 laid = p / size;
        laid.x += (kind.style == Planks ? 0.37 : 0.5) * mod(floor(laid.y), kind.style == Planks ? 5.0 : 2.0);
        gap = gaps(laid, size, width);
        luck = random2(floor(laid));
    }
    colour = mix(kind.from, kind.to, luck.x) * (0.92 + 0.12 * wide);
    colour = mix(colour, kind.accent, step(1.0 - kind.patches, luck.y) * 0.55);
    colour *= 0.97 + 0.06 * fine * kind.grain;
    colour = mix(colour, kind.from * 0.62, gap * 0.7);
#endif
    return colour;
}

void main()
{
    vec2 p = world.xz, cell = p - groundArea.xy;
    vec2 share = texture(groundShares, cell * groundArea.zw).rg;
    vec4 covers = texelFetch(groundCovers, clamp(ivec2(floor(cell)), ivec2(0), textureSize(groundCovers, 0) - 1), 0);
    wide = noise(p * 0.33);
    middle = noise(p * 1.3 + 7.0);
#if DETAILS
    fine = noise(p * vec2(13, 9) + 3.0 * middle);
    // Single blades and grains, as long as the camera is near enough to tell them apart.
    fine = mix(fine, noise(p * vec2(46, 30)), 0.55 * smoothstep(0.035, 0.012, fwidth(p.x) + fwidth(p.y)));
#else
    fine = 0.5;
#endif
    vec3 colour = soils(p);

    // The shore: a belt of sand, wet where it meets the water.
    float shore = share.y + (middle - 0.5) * 0.07;
    if (shore > 0.2)
    {
        colour = mix(colour, paint(0xF2DCA6) * (0.94 + 0.1 * fine), smoothstep(0.23, 0.27, shore));
        colour *= mix(1.0, 0.72, smoothstep(0.42, 0.52, shore));
    }

    // Paths: what is laid lies inside a kerb; the grass beside the kerb lies in its shade.
    float path = share.x;
    if (path > 0.1)
    {
        Kind kind = kindOf(covers.x);
        float soft = max(fwidth(path), 0.01);
        vec3 laid = paving(kind, p);
        if (kind.kerb > 0.0)
        {
            colour *= 1.0 - 0.30 * smoothstep(0.12, 0.5, path);
            float kerb = 1.0 - smoothstep(0.76 - soft, 0.76 + soft, path);
            laid *= 1.0 - 0.22 * (1.0 - smoothstep(0.76, 0.93, path)) * (1.0 - kerb);
            laid = mix(laid, paint(0xFFF1D6), kerb);
        }
        else path += (middle - 0.5) * 0.3 + (fine - 0.5) * 0.2;
        colour = mix(colour, laid, smoothstep(0.5 - soft, 0.5 + soft, path));
    }
    result = vec4(misted(lit(colour, normalize(facing), world, 1.0, 0.0), world), 1);
}
