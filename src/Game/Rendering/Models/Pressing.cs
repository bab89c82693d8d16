using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>Waits for models that another thread presses.</summary>
public static class Pressing
{
    /// <summary>Uses a model at once if it is there, else in the frame after it is finished. One that fails is only missing.</summary>
    public static void WhenPressed<T>(this Task<T> model, World world, Action<T> use)
    {
        if (model.IsCompletedSuccessfully)
        {
            use(model.Result);
            return;
        }
        model.Then(world.System<MainThread>(), () =>
        {
            if (model.IsCompletedSuccessfully) use(model.Result);
            else Log.Missing($"A model is missing: {model.Exception!.InnerException!.Message}");
        });
    }
}
