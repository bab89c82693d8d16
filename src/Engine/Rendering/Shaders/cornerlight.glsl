// Light at the corner of a triangle, for machines that can't reckon it for each pixel.
#if !DETAILS
out vec3 shaded, sunny, shadowAt;
out float far;
#endif

void lightUp(vec3 world, vec3 normal, float open, float gloss)
{
#if !DETAILS
    normal = normalize(normal);
    vec3 toEye = normalize(eye - world);
    float sun = sunOn(normal), aside = rim(normal, toEye, open);
    shaded = skylight(normal, open) + skyColour * 0.35 * aside;
    // The clouds that nobody sees here take their share all the same.
    sunny = 0.93 * sunlight(sun, open) + sunColour * sun * (0.12 * aside + gleam(normal, toEye, gloss) * 4.0);
    shadowAt = (sunView * vec4(world + normal * shadowGrain * 0.7, 1)).xyz * 0.5 + 0.5 - vec3(0, 0, 0.0002);
    far = ((view * vec4(world, 1)).w - mistNear) / (mistFar - mistNear) * 0.75;
#endif
}
