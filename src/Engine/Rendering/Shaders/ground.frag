out vec4 result;

// Where different kinds meet. What is raised, and paths over water, are drawn by raised.frag.
vec3 border(vec2 p)
{
    vec4 share = sharesAt(p), covers = coversAt(p);
    float soft = max(fwidth(share.r), 0.01);
    topmost = covers.a;
    vec3 colour = soils(p);
    if (covers.b > 0.0 && liftOf(covers.b) == 0.0) colour = floored(colour, covers.b, share.b, p);
    colour = shored(colour, share.g);
    if (share.r > 0.1)
    {
        // The grass beside a kerb lies in its shade, and so does whatever a path leads over.
        bool above = world.y < -0.005 || liftOf(covers.r) > 0.0;
        if (above || edgeOf(covers.r) > 0.75) colour *= 1.0 - 0.30 * smoothstep(0.12, 0.5, share.r);
        if (above) return colour;
        if (share.r > 0.5) topmost = covers.r;
        vec3 laid = paved(covers.r, share.r, soft, p);
        colour = mix(colour, laid, smoothstep(0.5 - soft, 0.5 + soft, pathOf(covers.r, share.r)));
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
    topmost = plain.x;
    vec3 colour = painted(plain.x, p);
#else
    vec3 colour = border(p);
#endif
    result = finished(colour, normalize(facing));
}
