// How each kind of ground is painted, per pixel. On a tile everything repeats after TILE cells.
const int Water = 1, Slabs = 2, Bricks = 3, Planks = 4, Cobbles = 5, Gravel = 6, Mosaic = 7, Stars = 8, Marble = 9;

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

// Small round spots: flowers, pebbles, shells.
vec3 specked(vec3 colour, Kind kind, vec2 p)
{
    if (kind.specks <= 0.0) return colour;
    vec2 size = fitting(vec2(0.2 / kind.scale)), q = p / size, piece = floor(q), luck = luckOf(piece, size);
    float near = length(q - piece - 0.25 - 0.5 * luck) - 0.10 - 0.10 * luck.x;
    float chosen = step(1.0 - kind.specks, fract(luck.x * 7.0 + luck.y));
    return mix(colour, kind.accent * (0.9 + 0.25 * luck.y), chosen * smoothstep(0.06, 0.0, near));
}

vec3 soil(Kind kind, vec2 p)
{
    vec3 colour = mix(kind.from, kind.to, wide * 0.55 + middle * 0.45) * (1.0 + kind.grain * 0.18 * (fine - 0.5));
    // Squares that were mown this way and that also show the cells.
    colour *= 1.0 + kind.mown * (mod(floor(p.x) + floor(p.y), 2.0) < 1.0 ? 0.03 : -0.02);
    colour = mix(colour, kind.accent, smoothstep(0.58, 0.8, wide * 0.5 + fine * 0.2 + middle * 0.35) * kind.patches);
    return specked(colour, kind, p);
}

// What is drawn on a laid piece, seen from its middle: a flower or a star.
float motif(int style, vec2 q)
{
    float turn = atan(q.y, q.x), far = length(q);
    if (style == Mosaic) return smoothstep(0.03, 0.0, abs(far - 0.24) - 0.08 - 0.07 * cos(turn * 6.0)) + smoothstep(0.02, 0.0, abs(far - 0.46) - 0.02);
    float ray = abs(fract(turn * 5.0 / 6.2831853 + 0.5) - 0.5) * 2.0;
    return smoothstep(0.03, 0.0, far - mix(0.3, 0.12, ray));
}

// How far a place is from the edge of the round piece that it lies on, and the luck of that piece.
float fromEdge(vec2 p, vec2 size, out vec2 luck)
{
    vec2 at = p / size, corner = floor(at - 0.5);
    float first = 9.0, second = 9.0;
    for (int i = 0; i < 4; i++)
    {
        vec2 piece = corner + vec2(i & 1, i >> 1), chance = luckOf(piece, size);
        vec2 away = at - piece - 0.2 - 0.6 * chance;
        float far = dot(away, away);
        if (far < first) { second = first; first = far; luck = chance; }
        else second = min(second, far);
    }
    return sqrt(second) - sqrt(first);
}

vec3 paving(Kind kind, vec2 p)
{
    float width = max(fwidth(p.x) + fwidth(p.y), 0.01), gap = 0.0, drawn = 0.0;
    vec2 luck = vec2(middle, 0);
    if (kind.style == Cobbles || kind.style == Gravel)
    {
        vec2 size = fitting(vec2((kind.style == Gravel ? 0.12 : 0.3) * kind.scale));
        gap = 1.0 - smoothstep(0.06, 0.2 + width, fromEdge(p, size, luck));
        // From afar, loose stones run into each other.
        if (kind.style == Gravel) { float seen = smoothstep(0.75, 0.17, width / size.x); gap *= 0.75 * seen; luck = mix(vec2(middle, 0), luck, 0.25 + 0.55 * seen); }
    }
    else
    {
        vec2 size = fitting(kind.scale * (
            kind.style == Slabs ? vec2(0.5, 0.3333) : kind.style == Bricks ? vec2(0.3, 0.15) : kind.style == Planks ? vec2(1.6, 0.2)
            : kind.style == Stars ? vec2(0.5) : vec2(1)));
        vec2 laid = p / size;
        if (kind.style <= Planks) laid.x += kind.style == Planks ? 0.4 * mod(floor(laid.y), 5.0) : 0.5 * mod(floor(laid.y), 2.0);
        vec2 inside = (0.5 - abs(fract(laid) - 0.5)) * size;
        gap = 1.0 - smoothstep(0.008, 0.022 + width, min(inside.x, inside.y));
        luck = luckOf(floor(laid), size);
        if (kind.style == Mosaic || kind.style == Stars && luck.y > 0.6) drawn = motif(kind.style, fract(laid) - 0.5);
        if (kind.style == Marble) drawn = smoothstep(0.05, 0.0, abs(uneven(p + 0.7 * vec2(wide, middle) + luck * 8.0, 9.0) - 0.5));
    }
    vec3 colour = mix(kind.from, kind.to, luck.x) * (0.92 + 0.12 * wide);
    colour = drawn > 0.0 ? mix(colour, kind.accent, drawn * 0.9) : mix(colour, kind.accent, step(1.0 - kind.patches, luck.y) * 0.55);
    colour *= 0.97 + 0.06 * fine * kind.grain;
    colour = mix(colour, kind.from * 0.62, gap * 0.7);
    return kind.style == Gravel ? specked(colour, kind, p) : colour;
}
