using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>Knows the kinds of card packs, and those that the player owns.</summary>
public interface IBoosterManager
{
    /// <summary>An unknown id is an error.</summary>
    IBoosterTemplate GetTemplate(string id);

    /// <summary>Gives the player an unopened pack, made for his present level.</summary>
    IBooster AddBooster(string templateId);

    /// <summary>What a player of this level pays for the pack that has this icon as a product; none if there is no such pack.</summary>
    IBasePrice? GetPriceByProductIcon(string productIcon, int userLevel);

    IBoosterTemplate? FindTemplate(string id);

    void OpenBoosterWindow();
}
