using System.Collections;
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <content>Where each animal is to be had, and how a click on its row leads there.</content>
public partial class AnimalStatisticsWindow
{
    private IProductManager Products => Services.GetService<IProductManager>();

    /// <param name="animal">The product of the species.</param>
    /// <param name="enclosure">Where it lives in the park on screen.</param>
    /// <param name="grayedOut">The player keeps it nowhere.</param>
    public AnimalLockReason GetLockReason(IProductTemplate? animal, EnclosureDataProvider? enclosure, bool grayedOut)
    {
        if (animal is null || enclosure is not null && EntitiesOf(GameEntityTypeZaz.ANIMALS).Any(kept => IsOf(kept, animal)))
            return AnimalLockReason.None;
        if (enclosure is null && !grayedOut) return AnimalLockReason.OtherPark;
        var foreign = grayedOut && !animal.ParkTypes.Contains(Here);
        var stored = Products.GetWarehouse().GetProduct($"{animal.Id}", ignoreInfoMatch: true);
        if (Products.GetWarehouse().GetProductCount($"{animal.Id}") > 0)
            return foreign ? AnimalLockReason.WarehouseOtherPark : AnimalLockReason.Warehouse;
        if (stored is not null && Products.IsOffered(ProductLockReason.VIP, animal)) return AnimalLockReason.VIP;
        if (animal.GetExtensionData<ProductShopInfo>() is { } shop)
        {
            if (stored is not null && Products.IsOffered(ProductLockReason.SpecialOffer, animal)) return AnimalLockReason.SpecialOffer;
            if (shop.EventId is { Length: > 0 } during && !Services.GetService<IEventManager>().IsEventActive(during))
                return AnimalLockReason.Event;
            if (shop.UnlockRequired && stored is not { ManuallyUnlocked: true } && UnlockTaskOf(animal) is not null)
                return AnimalLockReason.Quest;
            if (shop.Categories.Count > 0 && Services.GetService<IUserLevelProvider>().Level!.Level < animal.MinLevel)
                return AnimalLockReason.HigherLevel;
            if (shop.Categories.Count > 0 && enclosure is null)
                return foreign ? AnimalLockReason.NotBoughtOtherPark : AnimalLockReason.NotBought;
        }
        if (Products.IsOffered(ProductLockReason.Booster, animal))
            return foreign ? AnimalLockReason.BoosterOtherPark : AnimalLockReason.Booster;
        return enclosure is null ? AnimalLockReason.Unavailable : AnimalLockReason.None;
    }

    [Operation]
    public void AnimalStatisticClicked(AnimalStatisticViewModel row)
    {
        if (row.Data is not { Animal: var animal } data) return;
        switch (row.LockReason)
        {
            case AnimalLockReason.None: Visit(data); break;
            case AnimalLockReason.NotBought: OpenShop(); break;
            case AnimalLockReason.Warehouse: OpenWarehouse(); break;
            case AnimalLockReason.Booster: TellOfPacks(); break;
            case AnimalLockReason.Event: Products.OpenSource(ProductLockReason.Event, animal); break;
            case AnimalLockReason.SpecialOffer: Products.OpenSource(ProductLockReason.SpecialOffer, animal); break;
            case AnimalLockReason.VIP: Products.OpenSource(ProductLockReason.VIP, animal); break;
            case AnimalLockReason.HigherLevel: Tell("shop_level_required", "icon_level", "level", $"{animal.MinLevel}"); break;
            case AnimalLockReason.Quest when UnlockTaskOf(animal) is { } task: Tasks!.ShowTaskPopup(task); break;
            case AnimalLockReason.OtherPark: OfferToGo(data, "", () => FocusOnEnclosureInOtherPark(data.Info!.Enclosure.Id)); break;
            case AnimalLockReason.WarehouseOtherPark: OfferToGo(data, "_warehouse", OpenWarehouse); break;
            case AnimalLockReason.NotBoughtOtherPark: OfferToGo(data, "_not_bought", OpenShop); break;
            case AnimalLockReason.BoosterOtherPark: OfferToGo(data, "_booster", TellOfPacks); break;
            default: Tell("animal_stats_animal_unavailable", Icons.ATTENTION); break;
        }

        void OpenShop() => Products.OpenSource(ProductLockReason.NotBought, animal);
        void OpenWarehouse() => Products.OpenSource(ProductLockReason.Warehouse, animal);
        void TellOfPacks() => Products.ShowLockReason(ProductLockReason.Booster, animal);
    }

    /// <summary>The callback comes a moment after the arrival, although the window has long closed by then.</summary>
    public void SwitchToOtherPark(string parkTemplateId, Action callback)
    {
        Services.GetService<ICoroutineStarter>().StartCoroutine(WaitForParkSwitch(parkTemplateId, callback));
        Bus.Publish(new SwitchToOwnParkMessage(this, parkTemplateId: parkTemplateId, resetCamera: false));
    }

    private ITaskManager? Tasks => Services.GetService<ITaskManager>();

    private static bool IsOf(GameEntity kept, IProductTemplate animal) =>
        animal.Id.Equals($"product_{kept.GetModule<AnimalDataProvider>()?.TemplateName}");

    private UnlockTask? UnlockTaskOf(IProductTemplate animal) => Tasks?.FindUnlockTask(animal.Id);

    private void Tell(string key, string icon, params string[] tokens) =>
        ShowPopup(Loca.Get($"{key}_text", tokens), Loca.Get($"{key}_title"), icon);

    /// <summary>In the hospital all live together, so the enclosure says little.</summary>
    private void Visit(AnimalStatisticData row)
    {
        if (row.Enclosure is not { } home) return;
        var patient = Here == ParkType.Rehab ? home.Container.Contents.FirstOrDefault(kept => IsOf(kept, row.Animal)) : null;
        Bus.Publish(new FocusMessage((patient ?? home.Owner).Spatial.CenterCell, this));
        OnCloseClicked();
    }

    private void OfferToGo(AnimalStatisticData row, string purpose, Action onArrival)
    {
        var owned = row.ParkTypes.Intersect(ParkTypeOption.Owned()).ToList();
        if (owned is not [var park, ..])
        {
            Tell("animal_stats_park_missing", Icons.ATTENTION);
            return;
        }
        Bus.Publish<ShowPopupMessage>(new ShowTextMessageYesNo(
            this, Loca.Get($"switch_zaz_pop_up_content{purpose}"), Loca.Get("switch_zaz_pop_up_title"), park.GetParkIcon(),
            _ => SwitchToOtherPark(park.GetTemplateIndentifierFromType(), onArrival)));
    }

    private IEnumerator WaitForParkSwitch(string parkTemplateId, Action callback)
    {
        var instances = Services.GetService<IInstanceManager>();
        yield return Wait.RealSeconds(0.1);
        while (instances.Switching) yield return null;
        yield return Wait.RealSeconds(1);
        if (!instances.Switching && Here.GetTemplateIndentifierFromType() == parkTemplateId) callback();
    }

    private void FocusOnEnclosureInOtherPark(MongoId id)
    {
        if (EntitiesOf(GameEntityTypeZaz.ENCLOSURES).FirstOrDefault(IsWanted) is { } home)
            Bus.Publish(new FocusMessage(home.Spatial.CenterCell, this));

        bool IsWanted(GameEntity entity) => entity.GetModule<EnclosureDataProvider>()?.Data.Id == id;
    }
}
