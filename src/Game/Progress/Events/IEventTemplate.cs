using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Events.CurrencyOffers;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>Something that changes the game for some days.</summary>
public interface IEventTemplate
{
    MongoId Id { get; }
    EpochTime? StartDate { get; }
    EpochTime? EndDate { get; }

    /// <summary>When it leaves the player's list.</summary>
    EpochTime? RemoveDate { get; }

    /// <summary>What can be bought for its currency.</summary>
    IEnumerable<VOEventShopItem> ShopItems { get; }

    Sprite? GetIcon();

    string Name { get; }

    /// <summary>The player's guild runs it.</summary>
    bool IsGuildEvent { get; }

    EventButtonType EventButtonType { get; }

    /// <summary>What it does to prices, experience and chances while it is in the player's list.</summary>
    /// <param name="active">It has not ended yet.</param>
    IEnumerable<Modifier> GetModifiers(bool active);
}
