using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>Fits cameras to the screen.</summary>
public static class CameraExtensions
{
    private const float Usual = 4f / 3, Slack = 0.05f;

    /// <summary>Lets a camera that was set up for a screen of 4 to 3 show as much from left to right on any other.</summary>
    public static void AdjustFoV(this CameraView camera)
    {
        var pixels = camera.Pixels;
        var aspect = (float)Math.Max(pixels.Width, 1) / Math.Max(pixels.Height, 1);
        if (MathF.Abs(aspect - Usual) > Slack) camera.FieldOfView *= Usual / aspect;
    }
}
