using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>One particle as the graphics card gets it.</summary>
/// <param name="Place">Where it is, and how large.</param>
/// <param name="Colour">In linear light, and how much it hides.</param>
/// <param name="Look">How it is turned in radians, the number of its shape, and how much it shines by itself.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct ParticleInstance(Vector4 Place, Vector4 Colour, Vector4 Look);
