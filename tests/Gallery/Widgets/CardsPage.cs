/*
 * Shows cards, rows, frames and rewards in two ways. States gets a function that makes the same
 * widget anew, while Show gets finished widgets that differ in a property such as rarity or claim.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Gallery.Widgets;

/// <summary>All that shows one thing of many.</summary>
public sealed class CardsPage : WidgetPage
{
    protected override void Fill()
    {
        Heads();
        States("Card", () => new ProductCard { Title = "Fennec fox", Picture = Sample.Picture("fennec"), Effect = "+80", Mark = "New" });
        States("List row", () => new ListRow { Title = "Lena", Note = "sent you a gift", Icon = "mail", Size = new(184, 56) });
        // The first frame keeps the default rarity. The labels are texts of their own, so a
        // changed rarity needs its label changed too.
        Show("Rarity",
            new RarityFrame { Picture = Sample.Picture("penguin"), Label = "Common" },
            new RarityFrame { Rarity = Rarity.Rare, Picture = Sample.Picture("lion-face"), Label = "Rare" },
            new RarityFrame { Rarity = Rarity.Epic, Picture = Sample.Picture("panda"), Label = "Epic" },
            new RarityFrame { Rarity = Rarity.Legendary, Picture = Sample.Picture("fennec-face"), Label = "Legendary" });
        // The first tile keeps the default claim; the others take RewardTile through its glow, its
        // seal and its lock.
        Show("Rewards",
            new RewardTile { Icon = "coin", Amount = "500" },
            new RewardTile { Icon = "gift", Amount = "1", Claim = Claim.Ready },
            new RewardTile { Icon = "heart", Amount = "5", Claim = Claim.Taken },
            new RewardTile { Icon = "crown", Amount = "1", Claim = Claim.Locked, Style = Theme.Tones.Purple });
    }
}
