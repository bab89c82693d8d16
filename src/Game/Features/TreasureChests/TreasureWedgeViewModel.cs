using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>A field of the wheel with one of the things that may lie in a treasure chest.</summary>
public class TreasureWedgeViewModel : ViewModelBehavior
{
    public SceneObject HighlightedState = null!;
    public ActionViewModel ActionVm = null!;

    /// <summary>Lies over the surprise once it is known.</summary>
    public ProductViewModel OverrideImage = null!;

    public bool Highlighted { get => HighlightedState.ActiveSelf; set => HighlightedState.ActiveSelf = value; }

    public IVisualizableAction? Action { get => ActionVm.Action; set => ActionVm.Action = value; }

    /// <summary>Where the reward flies from, from the middle of the canvas.</summary>
    public Vector2 UiDropPosition => WorldGUIUtils.Element2UIPosition(Object.Find<Element>()!);

    public void SetOverrideImage(IUserProduct? product) => OverrideImage.Template = product?.ProductTemplate;
}
