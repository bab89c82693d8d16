// What every shader knows: who looks, and the light of the hour.
layout(std140) uniform Frame
{
    mat4 view, sunView;
    vec3 eye;          float time;
    vec3 toSun;        float lampLight;
    vec3 sunColour;    float mistNear;
    vec3 skyColour;    float mistFar;
    vec3 bounceColour; float shadowGrain; // how much of the world lies in a pixel of the shadow map
    vec3 mistColour;   float clearWater;
    vec4 groundArea;   // where the ground begins, and how many of its lengths fit into one cell
    vec2 lens;         // how large a length of one appears at a distance of one
};

vec2 random2(vec2 p)
{
    vec3 q = fract(p.xyx * vec3(0.1031, 0.1030, 0.0973));
    q += dot(q, q.yzx + 33.33);
    return fract((q.xx + q.yz) * q.zy);
}

float noise(vec2 p)
{
    vec2 cell = floor(p), at = fract(p);
    at = at * at * (3.0 - 2.0 * at);
    return mix(mix(random2(cell).x, random2(cell + vec2(1, 0)).x, at.x), mix(random2(cell + vec2(0, 1)).x, random2(cell + vec2(1, 1)).x, at.x), at.y);
}
