using System.Numerics;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Keeps a pin, or whatever else tells of a thing, over that thing. It is a little larger when the camera is near.</summary>
public class EntityInfoComponent : MoveToSceneObject
{
    public IPinProvider? InfoProvider { get; set; }
    public bool ShowOnScreen { get; set; } = true;

    /// <summary>Another pin stands for this one.</summary>
    public bool Crowded
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            UpdatePosition();
        }
    }

    /// <summary>Otherwise it always has its largest size.</summary>
    public bool Scalable { get; set; } = true;

    public float MinScale { get; set; } = 0.6f;
    public float MaxScale { get; set; } = 0.7f;

    protected override float Scale => Scalable ? Math.Clamp(CameraComponent?.Zoom ?? MaxScale, MinScale, MaxScale) : MaxScale;

    protected override float Headroom => PlatesHeight;

    protected override bool ShowsInSight => ShowOnScreen && !Crowded;

    protected override Vector3 GetWorldPosition() => InfoProvider?.GetPinPosition() ?? Vector3.Zero;

    protected override void OnAwake()
    {
        base.OnAwake();
        DoScale = DisableIfInvisble = true;
    }
}
