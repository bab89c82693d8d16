using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Kit.Menus;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>
/// The base of the menus that open around a thing of the park. Its layout is the content file "menus/" with its own name; its buttons
/// come from the modules of the entity. A subclass fills in what else it shows in <see cref="Init"/>.
/// </summary>
public class ContextMenuBase : MoveToSceneObject
{
    /// <summary>What is on this layer stands out from the darkened park.</summary>
    public const string Layer = "PlacementArrows";

    /// <summary>Without it there are no buttons.</summary>
    public ListConfig? ListConfig;

    private readonly List<MessageSubscriptionToken> tokens = [];
    private readonly List<SceneObject> lifted = [];
    private int oldLayer;

    public ContextMenuManager Manager { get; set; } = null!;
    public GameEntity Entity { get; set; } = null!;
    public IContextMenuConfig? Config { get; set; }

    /// <summary>The park is darkened around the entity.</summary>
    public virtual bool UseOverlay => true;

    /// <summary>It opens around the middle of the entity; otherwise where the pointer is.</summary>
    protected virtual bool FocusCenterCell => true;

    /// <summary>Each time it opens or is refreshed.</summary>
    public virtual void Init()
    {
        if (ListConfig is not null)
        {
            foreach (var handler in Entity.GetModules<IContextMenuButtonHandler>()) handler.OnContextMenuButtonsPrepare();
            ShowButtons([
                .. Entity.GetModules<IContextMenuButtonProvider>().SelectMany(static module => module.GetButtonConfig())
                    .OrderBy(static button => button?.Priority),
            ]);
        }
        WorldPosition = GetFocusWorldPos();
        Object.FindBelow<RingLayoutGroup>()?.DoRingAnimation();
        if (UseOverlay) LiftModel();
    }

    public virtual void SetContextMenuVisibility(bool visible) => Object.ActiveSelf = visible;

    /// <summary>The model of the entity is a part of the park again.</summary>
    public void PrepareHide()
    {
        foreach (var part in lifted)
            if (part.Exists()) part.Layer = oldLayer;
        lifted.Clear();
    }

    /// <summary>It is kept for the next time.</summary>
    public virtual void Hide()
    {
        LetGo();
        Object.ActiveSelf = false;
    }

    public virtual void HideAndDestroy()
    {
        LetGo();
        Object.Destroy();
    }

    /// <summary>Each time it closes.</summary>
    protected virtual void DeInit()
    {
        PrepareHide();
        ShowButtons([]);
    }

    /// <summary>What stands still may be made of many models, as an enclosure is of fences.</summary>
    protected SceneObject? Model =>
        ParkRenderComponent.Instance?.GetSceneObjectByEntity(Entity) ?? (Entity.Renderer as MeshRenderModule)?.TemplateInstance;

    /// <summary>Where somebody has walked to. None as long as nothing is seen of him.</summary>
    protected Vector3? MiddleOfFigure =>
        Entity.Renderer is MeshRenderModule { TemplateInstance: { } figure } ? ModelRenderer.BoundsOf(figure)?.Middle : null;

    /// <summary>The point of the world around which it opens.</summary>
    protected virtual Vector3 GetFocusWorldPos()
    {
        if (ParkRenderComponent.Instance?.GetSceneObjectByEntity(Entity)?.FindBelow<ContextMenuFocusOffset>() is { } mark)
            return mark.Transform.Position;
        if (!FocusCenterCell && World.System<RenderStage>().MainCamera?.Ray(World.System<InputState>().Position).Ground() is { } pointed)
            return pointed;
        Entity.Spatial.OccupiedCells.CalcBarycenter(out var x, out var y);
        return new(x, 0, y);
    }

    protected void Close() => Manager.Hide();

    /// <summary>Ends the subscription when the menu closes.</summary>
    protected void AddSubscribtionForCleanup(MessageSubscriptionToken token) => tokens.Add(token);

    protected override void OnAwake()
    {
        base.OnAwake();
        // The camera can't centre what stands at the very edge of the park.
        DoKeepInBounds = true;
    }

    protected override void OnLateUpdate(float seconds) => UpdatePosition();

    private void ShowButtons(ContextMenuButtonConfig[] buttons)
    {
        // A ring without buttons would only hide the thing.
        ListConfig?.Object.ActiveSelf = buttons.Length > 0;
        ListConfig?.Show(buttons, static (ContextMenuButton view, ContextMenuButtonConfig button) => view.Config = button);
    }

    private void LiftModel()
    {
        PrepareHide();
        if (Model is not { } model) return;
        oldLayer = model.Layer;
        lifted.AddRange(model.FindAllBelow<ModelRenderer>().Select(static part => part.Object).Where(part => part.Layer == oldLayer));
        foreach (var part in lifted) part.Layer = Layers.Number(Layer);
    }

    private void LetGo()
    {
        foreach (var token in tokens) token.Dispose();
        tokens.Clear();
        DeInit();
    }
}
