using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>What every shader knows of the camera and the hour, laid out as in frame.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
internal record struct FrameValues(
    Matrix4x4 View, Matrix4x4 SunView, Vector3 Eye, float Time, Vector3 ToSun, float Lamps, Vector3 Sun, float MistNear, Vector3 Sky,
    float MistFar, Vector3 Bounce, float ShadowGrain, Vector3 Mist, float ClearWater, Vector4 GroundArea, Vector4 Lens);
