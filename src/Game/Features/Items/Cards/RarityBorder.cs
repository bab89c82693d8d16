using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>Gives the frame that it stands in the colour and the stars of a product's rarity.</summary>
public class RarityBorder : Component
{
    public ProductRarity Rarity
    {
        get;
        set
        {
            field = value;
            if (Enum.TryParse<Rarity>($"{value}", out var look) && Enum.IsDefined(look)) Object.Find<RarityFrame>()?.Rarity = look;
        }
    }
}
