using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Something for the currency of events that brings what its actions do. It looks and reads like the first of them.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class ActionShopItem : IShopItem
{
    [JsonProperty] public MongoId Id { get; set; } = "0";
    [JsonProperty] public uint Price { get; set; }
    [JsonProperty] public List<IAction> Actions { get; set; } = [];
    [JsonProperty] public int BuyLimit { get; set; }

    /// <summary>Takes the place of the first action's icon.</summary>
    [JsonProperty("skin")] public string? SkinOverride { get; set; }

    public IBasePrice BasePrice => field ??= new VOPrice(Price, Currency.Event);
    IBasePrice? IShopItem.Price => BasePrice;
    public long SellPrice => 0;
    public int MinLevel => 0;
    public abstract ShopItemType Type { get; }
    public Sprite? Icon => IconUtils.GetIcon(GetIconName);
    public string GetIconName => string.IsNullOrEmpty(SkinOverride) ? Look?.GetIconName() ?? "" : SkinOverride;
    public string Skin => GetIconName;
    public EpochTime? ReleaseTime => null;
    public float BuyLimitStart => BuyLimit;
    public float BuyLimitIncrease => 0;
    public int BuyLimitMax => BuyLimit;
    public bool UnlockRequired => false;
    public IReadOnlyList<ShopCategory> Categories => [];
    public string Translation => Loca.Exists($"{Id}_name") ? Loca.Get($"{Id}_name") : Look?.GetName() ?? "";
    public string DescriptionTranslation => Look?.GetDescription() ?? "";
    public bool IsNew => false;
    public bool IsSelected { get; set; }

    /// <summary>With the amount that it has for the player. None while the game can't give it.</summary>
    public IVisualizableAction? First => Actions.AsRewards().FirstOrDefault();

    private IVisualizableAction? Look => First ?? Actions.OfType<IVisualizableAction>().FirstOrDefault();

    /// <summary>It is never reduced.</summary>
    public void SetDiscount(IBasePrice? price) { }

    public int GetCurrentBuyLimit(int userLevel) => BuyLimit;

    public ShopItemLockedReason GetLockedState() => ShopItemLockedReason.Unlocked;
}
