vec3 random3(vec3 p)
{
    p = fract(p * vec3(0.1031, 0.1030, 0.0973));
    p += dot(p, p.yxz + 33.33);
    return fract((p.xxy + p.yxx) * p.zyx);
}

// The nearest of many scattered points: its direction, and how much farther the second one is.
vec4 scattered(vec3 p)
{
    vec3 corner = floor(p - 0.5);
    vec3 nearest = vec3(9);
    float first = 9.0, second = 9.0;
    for (int i = 0; i < 8; i++)
    {
        vec3 cell = corner + vec3(i & 1, i >> 1 & 1, i >> 2 & 1);
        vec3 away = p - cell - 0.2 - 0.6 * random3(cell);
        float far = dot(away, away);
        if (far < first) { second = first; first = far; nearest = away; }
        else second = min(second, far);
    }
    return vec4(nearest, sqrt(second) - sqrt(first));
}
