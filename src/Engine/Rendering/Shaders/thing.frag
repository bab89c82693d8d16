in vec3 world, facing, skin, colour;
in vec4 finish; // open, gloss, glow, marks
flat in vec4 marking;
in vec2 marked;
out vec4 result;

#if DRESSED
flat in vec4 covering, worn; // dirt, scratches, shine of the rim, greyness
flat in float built;
uniform float tall;
#endif
#if PICTURED
in vec2 pictured;
uniform sampler2D picture;
uniform vec2 pictureOffset;
#endif

float crisp(float value) { float soft = max(fwidth(value), 0.02); return smoothstep(-soft, soft, value); }

#if COATED
// Stripes, patches, spots, rosettes or none at all: whoever has a coat is drawn by one program.
void mark(inout vec3 painted, inout vec3 normal, vec3 p, float marks)
{
    int pattern = int(marked.y + 0.5);
    float inside = -1.0, away = 1.0;
    if (pattern == STRIPES)
    {
        // Upright on the body, level on the legs, bent where they meet.
        float along = mix(p.y * 1.25, p.z + 0.25 * abs(p.x), smoothstep(0.30, 0.46, skin.y));
        inside = sin(along * 6.2832 + sin(p.y * 2.0)) - 0.1;
    }
    else if (pattern != NONE)
    {
        vec4 nearest = scattered(p);
        away = length(nearest.xyz);
        inside = pattern == PATCHES ? nearest.w - 0.13 : (pattern == SPOTS ? 0.33 : 0.37) - away;
    }
    float share = crisp(inside);
    // Rosettes are dark rings about a middle that is a little darker than the coat.
    if (pattern == ROSETTES) share *= 1.0 - 0.72 * crisp(0.21 - away);
    painted = mix(painted, marking.rgb, share * marks);
}
#elif PATTERN == LEAVES && !DETAILS
uniform sampler2DArray stamps;

void mark(inout vec3 painted, inout vec3 normal, vec3 p, float marks)
{
    // The stamp is pressed onto the crown at a slant, so that it is stretched nowhere for long.
    vec4 leaves = texture(stamps, vec3(p.x + p.z * 0.7, p.y + (p.z - p.x) * 0.4, LEAFSTAMP * 8) / 8.0);
    painted = mix(painted, mix(painted * leaves.r * 1.12, marking.rgb, 0.30 * leaves.g * smoothstep(0.0, 1.0, normal.y)), marks);
}
#elif PATTERN == LEAVES
// Tufts of leaves: soft bumps, each with its own shade, dark between and light where they look to the sky.
void mark(inout vec3 painted, inout vec3 normal, vec3 p, float marks)
{
    vec3 bump = vec3(0);
    float sum = 0.0, luck = 0.0;
    vec3 corner = floor(p - 0.5);
    for (int i = 0; i < 8; i++)
    {
        vec3 cell = corner + vec3(i & 1, i >> 1 & 1, i >> 2 & 1), chance = random3(cell);
        vec3 away = p - cell - 0.15 - 0.7 * chance;
        float near = exp(-13.0 * dot(away, away));
        bump += away * near;
        luck += fract(chance.x * 7.0) * near;
        sum += near;
    }
    float depth = smoothstep(0.02, 0.55, sum);
    normal = normalize(normal + bump / sum * 1.7 * marks);
    painted *= (0.76 + 0.28 * depth) * (0.92 + 0.16 * luck / sum);
    painted = mix(painted, marking.rgb, 0.42 * smoothstep(0.35, 1.0, normal.y) * depth);
}
#elif PATTERN == FACETS
// Broken stone: every scattered point has a flat face of its own.
void mark(inout vec3 painted, inout vec3 normal, vec3 p, float marks)
{
    vec4 face = scattered(p);
    normal = normalize(normal + face.xyz * 0.42 * marks);
    painted = mix(painted, marking.rgb, random3(floor((p - face.xyz) * 16.0)).x * 0.6 * marks);
}
#endif

#if DRESSED
// What has befallen the thing: mud, scratches, a new coat of one colour, and old age.
vec3 dressed(vec3 painted)
{
    float mud = noise(skin.xy * 5.0 + skin.z * 3.0) * 0.6 + noise(skin.zy * 11.0) * 0.4 - skin.y * 0.12;
    painted = mix(painted, vec3(0.13, 0.075, 0.035), smoothstep(0.95 - worn.x * 0.58, 1.02 - worn.x * 0.58, mud) * 0.85);
    if (worn.y > 0.0)
    {
        vec2 p = vec2(skin.z + skin.x * 0.5, skin.y) * 4.0, cell = floor(p), luck = random2(cell);
        vec2 away = p - cell - 0.3 - 0.4 * luck;
        float turn = 0.6 + luck.x * 0.8;
        away = vec2(away.x * cos(turn) + away.y * sin(turn), away.y * cos(turn) - away.x * sin(turn));
        float line = smoothstep(0.035, 0.015, abs(abs(away.y) - 0.06)) * smoothstep(0.26, 0.2, abs(away.x));
        int leftOut = int(worn.y / 2.0) >> int(mod(cell.x + cell.y, 3.0)) & 1;
        painted = mix(painted, vec3(0.45, 0.05, 0.04), line * step(1.0 - mod(worn.y, 2.0), luck.y) * float(1 - leftOut) * 0.9);
    }
    painted = mix(painted, covering.rgb, covering.a);
    return mix(painted, vec3(dot(painted, vec3(0.30, 0.59, 0.11))), worn.w);
}
#endif

// Lamps are warm, unless they have a strong colour of their own.
vec3 shining(vec3 painted)
{
    float most = max(painted.r, max(painted.g, painted.b)) + 0.001, least = min(painted.r, min(painted.g, painted.b));
    return mix(vec3(2.7, 1.85, 0.9), painted / most * 2.0, smoothstep(0.4, 0.7, 1.0 - least / most));
}

void main()
{
    vec3 normal = normalize(facing), painted = colour;
#if PICTURED
    if (pictured.x > -1.0)
    {
        vec4 shown = texture(picture, pictured + pictureOffset);
        painted = mix(painted, shown.rgb, shown.a);
    }
#endif
#if FLAT
    result = vec4(painted, marking.a);
    return;
#endif
#if PATTERN || COATED
    if (finish.w > 0.02) mark(painted, normal, skin * marked.x, finish.w);
#endif
#if DRESSED
    painted = dressed(painted);
    float sketched = smoothstep(0.0, 0.02, skin.y / tall - built * 1.03);
    if (sketched > 0.0)
    {
        // What is not built yet is a drawing in the air.
        if (fract((skin.x + skin.y + skin.z) * 5.0) > 0.42) discard;
        painted = mix(painted, vec3(0.95, 0.80, 0.52), sketched * 0.8);
    }
#endif
#if POSED
    // From afar, who moves has a darker edge of his own colour: it sets sand off from sand, and snow from snow.
    float edge = smoothstep(0.5, 0.12, dot(normal, normalize(eye - world))) * smoothstep(12.0, 30.0, distance(eye, world));
    painted = mix(painted, painted * (0.14 + 0.22 * painted), edge);
#endif
    vec3 light = lit(painted, normal, world, finish.x, finish.y);
#if POSED
    // The darker it gets, the more he is lit from the front.
    light += painted * vec3(0.30, 0.30, 0.36) * lampLight * lampLight * finish.x;
#endif
    light = mix(light, shining(painted), finish.z * lampLight);
#if DRESSED
    light += vec3(1.0, 0.92, 0.7) * worn.z * pow(1.0 - max(dot(normal, normalize(eye - world)), 0.0), 2.0);
#endif
    result = vec4(seen(light, world), marking.a);
}
