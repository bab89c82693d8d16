// What lies on the ground, and in which colours.
uniform sampler2D groundShares; // how much of the surroundings is paved, and how much is water
uniform sampler2D groundSoils;  // the kinds of soil of the four cells around a corner
uniform sampler2D groundCovers; // the kinds of paving and of water that reach into a cell
uniform sampler2D groundPaints; // four texels a kind: from and style; to and scale; accent and patches; mown, specks, grain, edge

struct Kind
{
    vec3 from, to, accent;
    int style;
    float scale, patches, mown, specks, grain, edge;
};

Kind kindOf(float number)
{
    int row = int(number * 255.0 + 0.5);
    vec4 from = texelFetch(groundPaints, ivec2(0, row), 0), to = texelFetch(groundPaints, ivec2(1, row), 0);
    vec4 accent = texelFetch(groundPaints, ivec2(2, row), 0), more = texelFetch(groundPaints, ivec2(3, row), 0);
    return Kind(from.rgb, to.rgb, accent.rgb, int(from.a), to.a, accent.a, more.x, more.y, more.z, more.w);
}

// How a path ends: 0 raggedly, 0.5 cleanly, 1 at a kerb.
float edgeOf(float number) { return texelFetch(groundPaints, ivec2(3, int(number * 255.0 + 0.5)), 0).a; }
