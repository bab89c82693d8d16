using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Shows an animal's card, the coins for selling it and the experience for setting it free.</summary>
public abstract class BasePartingNotification<T> : AbstractNotification<T> where T : class, INotificationData
{
    public ProductCardView CardView = null!;
    public PriceDisplayConfig TotalSellPrice = null!;
    public Text FreeXpText = null!;
    public HintViewModel Hint = null!;

    protected virtual string HintKey => "sell_animal_notification_hint";

    protected static int FreeXp(IProductTemplate product, IUserProductInfo? info) => FreeAnimalCommand.CalcFreeXp(
        (info as AnimalUserProductInfo)?.Level ?? 1, product.GetExtensionData<IConstructionPlan>()!.PlacementXp);

    protected override void OnAwake()
    {
        base.OnAwake();
        TotalSellPrice.CheckForSufficentBalance = false;
    }

    protected override void Init()
    {
        base.Init();
        // What it costs in the shop would be taken for what it brings.
        CardView.PriceDisplayConfig.Price = null;
        Hint.Config = new("sell_animal_notification", Loca.Get(HintKey));
        Hint.Refresh();
    }
}
