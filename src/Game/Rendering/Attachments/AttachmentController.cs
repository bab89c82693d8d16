using Halvorn.Engine.Animation;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Attachments;

/// <summary>A point of a figure where things are hung: a hand, the head. It stays on its bone.</summary>
public sealed class AttachmentController : Component
{
    private readonly Dictionary<string, SceneObject> attachments = [];
    private Animator? figure;
    private SceneObject? bone;

    /// <summary>By which others ask for it.</summary>
    public string AttachmentId { get; set; } = "";

    /// <summary>The bone of the figure above.</summary>
    public string Bone { get; set; } = "";

    /// <summary>What hangs here now. The list doesn't change.</summary>
    public IReadOnlyList<string> AttachedAssetIds => [.. attachments.Keys];

    public bool IsSceneObjectAttached(string name) => attachments.ContainsKey(name);

    public void Attach(string name, SceneObject thing)
    {
        attachments[name] = thing;
        thing.MoveTo(Object, keepPlace: false);
        (thing.Transform.LocalPosition, thing.Transform.LocalRotation) = (default, System.Numerics.Quaternion.Identity);
    }

    /// <summary>It stays where it is until somebody takes it away.</summary>
    public SceneObject? Detach(string name) => attachments.Remove(name, out var thing) && thing.Exists() ? thing : null;

    protected override void OnLateUpdate(float seconds)
    {
        figure ??= Object.FindAbove<Animator>();
        // A figure gets its bones when it is pressed.
        if (!bone.Exists()) bone = figure?.Point(Bone);
        if (bone is null) return;
        (Transform.Position, Transform.Rotation) = (bone.Transform.Position, bone.Transform.Rotation);
    }
}
