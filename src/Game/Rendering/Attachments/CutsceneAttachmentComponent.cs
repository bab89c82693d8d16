/*
 * Passes its calls to one AttachmentPoints, made on first use, which hangs pooled things on the
 * points below this object. Attach needs those points, so enabling or InitAttachmentContollers has
 * to come first. Dispose gives back what still hangs.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;

namespace Halvorn.Fennic.Rendering.Attachments;

/// <summary>Does for a figure of a cutscene, which is no entity, what <see cref="AttachmentModule"/> does in the park.</summary>
public sealed class CutsceneAttachmentComponent : Component, IDisposable
{
    private AttachmentPoints Points => field ??= new(ServiceLocator.GetService<IGameObjectPool>());

    public void InitAttachmentContollers(IEnumerable<AttachmentController> controllers) => Points.Init(controllers);

    /// <summary>
    /// No message is published, and a thing's own animations don't follow the figure.
    /// </summary>
    public void Attach(string assetId, string? targetId = null) => Points.Attach(assetId, targetId);

    public SceneObject? Detach(string assetId, string targetId, bool disable) => Points.Detach(assetId, targetId, disable);

    public SceneObject? Detach(string assetId, bool disable) => Points.Detach(assetId, disable);

    public SceneObject? GetAttachmentPosition(string targetId) => Points.Find(targetId);

    public void Dispose() => Points.DetachAll();

    protected override void OnEnable() => InitAttachmentContollers(Object.FindAllBelow<AttachmentController>(hidden: true));
}
