using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>The menu around the advisor, with her greeting.</summary>
public class AdvisorContextMenu : ContextMenuBase
{
    public Text TitleText = null!, GreetingText = null!;

    public override void Init()
    {
        base.Init();
        (TitleText.Content, GreetingText.Content) = (Loca.Get("advisor_context_title"), Loca.Get("advisor_context_text"));
    }

    /// <summary>
    /// She takes up no cells, so there is no middle of those to fall back on while her figure isn't there. Where she sits in a building,
    /// the menu is that of the building.
    /// </summary>
    protected override Vector3 GetFocusWorldPos() => Entity.GetModule<AgentModule>() is not { } walker ? base.GetFocusWorldPos()
        : walker.Controller?.AAC.Object is { } figure ? ModelRenderer.BoundsOf(figure)?.Middle ?? figure.Transform.Position
        : new(Entity.Spatial.Cell.X + 0.5f, 0, Entity.Spatial.Cell.Y + 0.5f);
}
