// Where a corner of a model is: bent by its bones, put in its place, moved by the wind.
layout(location = 0) in vec3 position;
layout(location = 5) in vec4 bonesOf;
layout(location = 6) in vec4 weights;
layout(location = 7) in vec4 placeX;
layout(location = 8) in vec4 placeY;
layout(location = 9) in vec4 placeZ;
layout(location = 13) in vec4 more; // first bone, first dye, luck, built share

uniform samplerBuffer extras; // the rows of all bones, three each, and dyes

invariant gl_Position;

#if POSED
mat3x4 pose()
{
    mat3x4 sum = mat3x4(0);
    for (int i = 0; i < 4; i++)
    {
        if (weights[i] == 0.0) break;
        int bone = int(more.x) + int(bonesOf[i]) * 3;
        sum += weights[i] * mat3x4(texelFetch(extras, bone), texelFetch(extras, bone + 1), texelFetch(extras, bone + 2));
    }
    return sum;
}
#endif

#if SWAYING
uniform float sway;

// Gusts run over the park; each thing nods in its own time, and more so the higher it is.
vec3 wind(vec3 root)
{
    float gust = 0.6 + 0.4 * sin(time * 0.7 - root.x * 0.20 - root.z * 0.13);
    float nod = sin(time * 1.9 - root.x * 0.5 + more.z * 6.3) + 0.4 * sin(time * 5.1 + position.y * 3.0 + position.x * 4.0 + more.z * 9.0);
    return vec3(0.9, 0, 0.45) * gust * nod * position.y * position.y * sway;
}
#endif

vec3 placed(vec4 at)
{
    vec3 world = vec3(dot(placeX, at), dot(placeY, at), dot(placeZ, at));
#if SWAYING
    world += wind(vec3(placeX.w, placeY.w, placeZ.w));
#endif
    return world;
}
