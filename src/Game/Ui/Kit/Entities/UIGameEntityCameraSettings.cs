using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>Says from where a <see cref="UIGameEntityView"/> looks at the thing that it stands in.</summary>
public sealed class UIGameEntityCameraSettings : Component
{
    /// <summary>From where the thing stands.</summary>
    public Vector3 Position { get; set; }

    /// <summary>Degrees.</summary>
    public Vector3 Rotation { get; set; }
}
