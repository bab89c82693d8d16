// How each kind of ground is painted, per pixel. On a tile everything repeats after TILE cells.
const int Slabs = 2, Bricks = 3, Planks = 4, Cobbles = 5;

float wide, middle, fine;

#if TILED
const float Around = 8.0;

float uneven(vec2 p, float pieces)
{
    p *= pieces / Around;
    vec2 cell = floor(p), at = fract(p);
    at = at * at * (3.0 - 2.0 * at);
    return mix(
        mix(random2(mod(cell, pieces)).x, random2(mod(cell + vec2(1, 0), pieces)).x, at.x),
        mix(random2(mod(cell + vec2(0, 1), pieces)).x, random2(mod(cell + 1.0, pieces)).x, at.x), at.y);
}

vec2 luckOf(vec2 piece, vec2 size) { return random2(mod(piece, round(Around / size))); }
vec2 fitting(vec2 size) { return Around / round(Around / size); }
#else
float uneven(vec2 p, float pieces) { return noise(p * pieces / 8.0); }
vec2 luckOf(vec2 piece, vec2 size) { return random2(piece); }
vec2 fitting(vec2 size) { return size; }
#endif

// Broad and fine unevenness, which all kinds share.
void feel(vec2 p)
{
    wide = uneven(p, 3.0);
    middle = uneven(p + 5.6, 10.0);
    fine = uneven(p * vec2(1.4, 1) + 0.4 * middle, 72.0);
    // Single blades and grains, as long as the camera is near enough to tell them apart.
    fine = mix(fine, uneven(p * vec2(1.5, 1), 240.0), 0.55 * smoothstep(0.035, 0.012, fwidth(p.x) + fwidth(p.y)));
}

vec3 soil(Kind kind, vec2 p)
{
    vec3 colour = mix(kind.from, kind.to, wide * 0.55 + middle * 0.45) * (1.0 + kind.grain * 0.18 * (fine - 0.5));
    // Squares that were mown this way and that also show the cells.
    colour *= 1.0 + kind.mown * (mod(floor(p.x) + floor(p.y), 2.0) < 1.0 ? 0.03 : -0.02);
    colour = mix(colour, kind.accent, smoothstep(0.58, 0.8, wide * 0.5 + fine * 0.2 + middle * 0.35) * kind.patches);
    if (kind.specks > 0.0)
    {
        vec2 size = fitting(vec2(0.2 / kind.scale)), q = p / size, piece = floor(q), luck = luckOf(piece, size);
        float near = length(q - piece - 0.25 - 0.5 * luck) - 0.10 - 0.10 * luck.x;
        colour = mix(colour, kind.accent * (0.9 + 0.25 * luck.y), step(1.0 - kind.specks, fract(luck.x * 7.0 + luck.y)) * smoothstep(0.06, 0.0, near));
    }
    return colour;
}

vec3 paving(Kind kind, vec2 p)
{
    float width = max(fwidth(p.x) + fwidth(p.y), 0.01), gap = 0.0;
    vec2 luck = vec2(middle, 0);
    if (kind.style == Cobbles)
    {
        vec2 size = fitting(vec2(0.3 * kind.scale)), at = p / size;
        vec2 corner = floor(at - 0.5);
        float first = 9.0, second = 9.0;
        for (int i = 0; i < 4; i++)
        {
            vec2 piece = corner + vec2(i & 1, i >> 1), chance = luckOf(piece, size);
            vec2 away = at - piece - 0.2 - 0.6 * chance;
            float far = dot(away, away);
            if (far < first) { second = first; first = far; luck = chance; }
            else second = min(second, far);
        }
        gap = 1.0 - smoothstep(0.06, 0.2 + width, sqrt(second) - sqrt(first));
    }
    else if (kind.style <= Planks)
    {
        vec2 size = fitting((kind.style == Slabs ? vec2(0.5, 0.3333) : kind.style == Bricks ? vec2(0.3, 0.15) : vec2(1.6, 0.2)) * kind.scale);
        vec2 laid = p / size;
        laid.x += kind.style == Planks ? 0.4 * mod(floor(laid.y), 5.0) : 0.5 * mod(floor(laid.y), 2.0);
        vec2 inside = (0.5 - abs(fract(laid) - 0.5)) * size;
        gap = 1.0 - smoothstep(0.008, 0.022 + width, min(inside.x, inside.y));
        luck = luckOf(floor(laid), size);
    }
    vec3 colour = mix(kind.from, kind.to, luck.x) * (0.92 + 0.12 * wide);
    colour = mix(colour, kind.accent, step(1.0 - kind.patches, luck.y) * 0.55);
    colour *= 0.97 + 0.06 * fine * kind.grain;
    return mix(colour, kind.from * 0.62, gap * 0.7);
}
