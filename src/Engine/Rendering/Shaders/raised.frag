// The outer cells of what lies above the ground, and the sheets below them that make its sides.
out vec4 result;

const int Floor = 0, Deck = 1, Slab = 2;

void main()
{
    vec2 p = world.xz;
#if DETAILS
    feel(p);
#endif
    vec4 share = sharesAt(p);
    int part = int(plain.z + 0.5);
    float number = topmost = plain.x, soft = max(fwidth(share.r), 0.01);
    vec3 side = valuesOf(number, SideAndLift).rgb;

    vec3 colour = side * (1.0 - 1.5 * plain.w) * (0.9 + 0.2 * middle);
    if (plain.w == 0.0)
        colour = part == Floor ? floored(side, number, share.b, p) : part == Deck ? paved(number, share.r, soft, p) : soils(p);
    if (part == Deck && share.r < 0.5 || part == Slab && share.g > 0.5) discard;
    result = finished(colour, vec3(0, 1, 0));
}
