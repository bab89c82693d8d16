// Light at the corner of a triangle, for machines that can't reckon it for each pixel.
#if !DETAILS
out vec3 shaded, sunny, shadowAt;
out float far;
#endif

// Against the direction in which the camera looks. Large squares do with it, as their corners lie too far apart.
vec3 backward() { return -normalize(vec3(view[0].w, view[1].w, view[2].w)); }

void lightUp(vec3 world, vec3 normal, vec3 toEye, float open, float gloss)
{
#if !DETAILS
    normal = normalize(normal);
    float sun = sunOn(normal), aside = rim(normal, toEye, open);
    shaded = skylight(normal, open) + skyColour * 0.35 * aside;
    // The clouds that nobody sees here take their share all the same.
    sunny = 0.93 * sunlight(sun, open) + sunColour * sun * (0.12 * aside + gleam(normal, toEye, gloss) * 4.0);
    shadowAt = (sunView * vec4(world + normal * shadowGrain * 0.7, 1)).xyz * 0.5 + 0.5 - vec3(0, 0, 0.0002);
    far = ((view * vec4(world, 1)).w - mistNear) / (mistFar - mistNear) * 0.75;
#endif
}
