// Where a corner of a model is: bent by its bones, put in its place, moved by the wind.
layout(location = 0) in vec3 position;
layout(location = 5) in vec4 bonesOf;
layout(location = 6) in vec4 weights;
layout(location = 7) in vec4 placeX;
layout(location = 8) in vec4 placeY;
layout(location = 9) in vec4 placeZ;
layout(location = 13) in vec4 more; // first bone, first dye, luck, built share

invariant gl_Position;

#if POSED
uniform samplerBuffer bones;

mat3x4 pose()
{
    mat3x4 sum = mat3x4(0);
    for (int i = 0; i < 4; i++)
    {
        if (weights[i] == 0.0) break;
        int bone = int(more.x) + int(bonesOf[i]) * 3;
        sum += weights[i] * mat3x4(texelFetch(bones, bone), texelFetch(bones, bone + 1), texelFetch(bones, bone + 2));
    }
    return sum;
}
#endif

vec3 placed(vec4 at) { return vec3(dot(placeX, at), dot(placeY, at), dot(placeZ, at)); }
