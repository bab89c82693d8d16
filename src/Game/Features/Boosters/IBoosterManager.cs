using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>Knows the kinds of card packs, and those that the player owns.</summary>
public interface IBoosterManager
{
    /// <summary>Those that are offered in the park that the player was in last.</summary>
    IReadOnlyList<IBoosterTemplate> AvailableTemplates { get; }

    IReadOnlyList<IBoosterTemplate> AllTemplates { get; }

    /// <summary>The pack that was chosen last to be opened.</summary>
    VOBooster? CurrentBoosterToUnpack { get; set; }

    /// <summary>Gives the player an unopened pack, made for his present level.</summary>
    IBooster AddBooster(string templateId);

    /// <summary>Gives him one that the server has made.</summary>
    void AddBooster(VOBooster booster);

    /// <summary>How many unopened packs of a kind he has.</summary>
    int GetBoosterAmount(string templateId);

    /// <summary>The same, but none where they are not offered.</summary>
    int GetBoosterAmountForCurrentPark(string templateId);

    /// <summary>How many he could open: packs, and the products that stand for one.</summary>
    int GetOpenableAmount(IBoosterTemplate template);

    /// <summary>He may have so many more of a kind.</summary>
    bool CheckIfBuyable(string templateId, uint amount);

    void OpenBoosterWindow();

    /// <summary>An opened pack of this kind gets its cards.</summary>
    void OpenBooster(string templateId, List<VOBoosterItem> items);

    /// <summary>Turns a card over. The first ones of a pack are free, the others take a key.</summary>
    void RevealItem(IBooster booster, IBoosterItem item);

    /// <summary>What has been turned over goes into the warehouse; the other cards are lost.</summary>
    void RedeemItems(IBooster booster);

    int GetKeyAmount();

    IProductTemplate GetKeyProduct();

    /// <summary>An unknown id is an error.</summary>
    IBoosterTemplate GetTemplate(string? id);

    IBoosterTemplate? FindTemplate(string id);

    /// <summary>What a player of this level pays for the pack that has this icon as a product; none if there is no such pack.</summary>
    IBasePrice? GetPriceByProductIcon(string productIcon, int userLevel);

    BoosterDefinition? GetBoosterDefinition(string id);

    /// <summary>Takes the place of the pack with the same id.</summary>
    void UpdateBooster(VOBooster booster);

    /// <summary>The packs themselves, and no copy of them.</summary>
    List<VOBooster> GetCurrentUserBooster();

    /// <summary>Opens a pack of this kind, if the player has one.</summary>
    void OnOpenBooster(IBoosterTemplate template);
}
