using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>A part that an emblem can have, in the colours that it would take there.</summary>
public sealed class EmblemPartViewModel : ViewModelBehavior
{
    public Image Icon = null!, BaseBgImage = null!;

    /// <summary>Hints at the shield behind what is only a sign.</summary>
    public SceneObject BaseOutline = null!;

    /// <summary>Stays until the player has tried the part.</summary>
    public SceneObject NewIndicator = null!;

    public IGuildEmblemPart? EmblemPart
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is null) return;
            Icon.ShowEmblemPart(value.Name);
            var isBase = value.PartType == EmblemPartType.Base;
            if (isBase) BaseBgImage.ShowEmblemPart(value.BgName);
            (BaseBgImage.Object.ActiveSelf, BaseOutline.ActiveSelf) = (isBase, !isBase);
        }
    }

    [Operation]
    public void OnClick()
    {
        NewIndicator.ActiveSelf = false;
        Object.Call("OnEmblemPartClicked", EmblemPart);
    }

    /// <summary>It is the one that the emblem has.</summary>
    public void SetGlowState(bool chosen) => Object.Find<Card>()!.Chosen = chosen;

    public void SetColor(IEmblemPartInfo colours) => Icon.TakeColoursOf(colours);

    public void SetBgColor(IEmblemPartInfo colours) => BaseBgImage.TakeColoursOf(colours);
}
