using Halvorn.Core.DataBinding;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>One line of a product's card, which is there only where it applies.</summary>
public sealed class ProductFact : Component, IViewModel
{
    public Image Picture = null!;
    public Text Caption = null!, Value = null!;

    /// <param name="value">None hides the line.</param>
    /// <param name="icon">In place of the one that it has.</param>
    /// <param name="caption">In place of the one that it has.</param>
    public void Show(string? value, string? icon = null, string? caption = null)
    {
        Object.ActiveSelf = value is not null;
        if (value is null) return;
        Value.Content = value;
        if (icon is not null) Picture.ShowIcon(icon);
        if (caption is not null) Caption.Content = caption;
    }
}
