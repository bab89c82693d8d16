layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 paint;   // root of the colour; open
layout(location = 3) in vec4 surface; // gloss, glow, marks, dye
layout(location = 4) in vec2 pictureAt;
layout(location = 10) in vec4 tint;
layout(location = 11) in vec4 cover;
layout(location = 12) in vec4 wear;

out vec3 world, facing, skin;
out vec4 finish;
out vec3 colour;
flat out vec4 marking; // the colour of the marks, and how opaque the thing is
out vec2 marked;       // how many marks fit into one cell, and which pattern they make
#if DRESSED
flat out vec4 covering, worn;
flat out float built;
#endif
#if PICTURED
out vec2 pictured;
#endif

uniform float markScale, patternScale, pattern;
uniform vec3 patternColour;

void main()
{
    vec4 at = vec4(position, 1), up = vec4(normal.xyz, 0);
#if POSED
    mat3x4 bent = pose();
    at.xyz = at * bent;
    up.xyz = up * bent;
#endif
    world = placed(at);
    facing = vec3(dot(placeX, up), dot(placeY, up), dot(placeZ, up));
    skin = position * markScale;
    colour = paint.rgb * paint.rgb * tint.rgb;
#if DYED
    int dye = int(surface.w * 255.0 + 0.5);
    if (dye > 0 && more.y >= 0.0) colour *= texelFetch(extras, int(more.y) + dye - 1).rgb;
#endif
    marking = vec4(patternColour, tint.a);
    marked = vec2(patternScale, pattern);
    finish = vec4(paint.a, surface.xyz);
#if DRESSED
    covering = cover;
    worn = wear;
    built = more.w;
#endif
#if PICTURED
    pictured = pictureAt;
#endif
    lightUp(world, facing, normalize(eye - world), paint.a, surface.x);
#if !DETAILS && LAMPS
    shaded += lamplight(world, normalize(facing), paint.a);
#endif
    gl_Position = view * vec4(world, 1);
}
