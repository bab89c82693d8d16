using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>Lets a motion that can only move things say how wide a camera sees: a hundredth of the degrees is the x of an object.</summary>
public sealed class FOVApplier : Component
{
    /// <summary>Without one, the object "FOV_Value" below this one's grandparent.</summary>
    public SceneObject? FOVValue { get; set; }

    /// <summary>Without one, that of this object.</summary>
    public CameraView? Camera { get; set; }

    [Operation]
    public void ApplyNow()
    {
        if (Camera is null) Log.Info("No camera applied");
        else if (FOVValue is null) Log.Info("No FOVValue transform found");
        else if (FOVValue.Transform.LocalPosition.X is not 0 and var x) Camera.FieldOfView = MathF.Abs(x * 100);
    }

    protected override void OnCreate()
    {
        Camera ??= Object.Find<CameraView>();
        FOVValue ??= Object.Parent?.Parent?.FindObjectInChildren("FOV_Value");
    }
}
