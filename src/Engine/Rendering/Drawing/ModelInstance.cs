using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>One place where a mesh stands, as the graphics card gets it.</summary>
/// <param name="X">With the others, the rows of the matrix from the mesh to the world.</param>
/// <param name="Wear">Dirt, scratches, shine of the rim, greyness.</param>
/// <param name="More">Where its bones and its dyes begin, if it has any, a number by which equal things differ, and how much of it is built.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct ModelInstance(
    Vector4 X, Vector4 Y, Vector4 Z, Vector4 Tint, Vector4 Cover, Vector4 Wear, Vector4 More, Vector4 Outline);
