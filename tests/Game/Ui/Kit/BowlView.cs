/*
 * Gives drag tests a window part whose fields are filled from outside, a bone that can be dragged,
 * and a drop handler closed over that bone, with accepted bones gathered in Dropped.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Kit.Dragging;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Tests.Game.Ui.Kit;

/// <summary>A bowl, and bones to drag into it.</summary>
public sealed class BowlView : Component
{
    public Badge Bone = null!;
    public Panel Bowl = null!;
    public SwipeListConfig Bones = null!;
    public SceneObject Over = null!, Ready = null!;

    public List<Bone> Dropped { get; } = [];

    [Operation]
    public void OnBoneDropped(Bone bone) => Dropped.Add(bone);
}

public sealed class Bone : Component, IDragObjectDataProvider
{
    public Sprite? Sprite => null;
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public DragDropControle? DragControle() => null;
    public DragCursorType DragCursorType => DragCursorType.Default;
    /// <summary>
    /// Turned on by a test to make MayDrag answer no; a new bone starts out willing.
    /// </summary>
    public bool Refuses { get; set; }
    public bool MayDrag() => !Refuses;
}

public sealed class BoneDropHandler : DropHandler<Bone>;
