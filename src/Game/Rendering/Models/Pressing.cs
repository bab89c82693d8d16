using Halvorn.Engine.Logging;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>Waits for models that another thread presses.</summary>
public static class Pressing
{
    /// <summary>Uses a mesh at once if it is there, else in the frame after it is finished. One that fails is only missing.</summary>
    public static void WhenPressed(this Task<Mesh> mesh, World world, Action<Mesh> use)
    {
        if (mesh.IsCompletedSuccessfully)
        {
            use(mesh.Result);
            return;
        }
        var mainThread = world.System<MainThread>();
        mesh.ContinueWith(done => mainThread.Post(() =>
        {
            if (done.IsCompletedSuccessfully) use(done.Result);
            else Log.Warning($"A model is missing: {done.Exception!.InnerException!.Message}");
        }), TaskScheduler.Default);
    }
}
