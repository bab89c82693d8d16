// What lies on the ground, and in which colours.
uniform sampler2D groundShares; // how much of the surroundings is paved, how much is water, and how far a floor reaches beyond here
uniform sampler2D groundSoils;  // the kinds of soil of the four cells around a corner
uniform sampler2D groundCovers; // the kinds of paving and of water that reach into a cell, its dry floor and its soil
uniform sampler2D groundPaints; // a row for each kind: from and style; to and scale; accent and patches; mown, specks, grain, edge; and:

const int SideAndLift = 4, EmissionAndGroup = 5, ShadeAndMargin = 6, Border = 7, BorderEmission = 8, Alphas = 9;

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

vec4 valuesOf(float number, int which) { return texelFetch(groundPaints, ivec2(which, int(number * 255.0 + 0.5)), 0); }
float liftOf(float number) { return number > 0.0 ? valuesOf(number, SideAndLift).a : 0.0; }

vec4 sharesAt(vec2 p) { return texture(groundShares, (p - groundArea.xy) * groundArea.zw); }
vec4 coversAt(vec2 p)
{
    return texelFetch(groundCovers, clamp(ivec2(floor(p - groundArea.xy)), ivec2(0), textureSize(groundCovers, 0) - 1), 0);
}

// How high the top of a cell is, ponds aside.
float levelAt(vec2 p)
{
    vec4 covers = coversAt(p);
    return max(max(liftOf(covers.b), liftOf(covers.a)), sharesAt(p).r > 0.5 ? liftOf(covers.r) : 0.0);
}

// How a path ends: 0 raggedly, 0.5 cleanly, 1 at a kerb.
float edgeOf(float number) { return valuesOf(number, 3).a; }
