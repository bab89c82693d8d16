/*
 * Works out by which way a player can get a species, and acts on it. Find tests the ways in a
 * fixed order and returns the first that fits, so the order decides when several apply: the
 * warehouse, VIP, the rules of the shop, and last a booster. Lead takes that reason with the same
 * animal and opens the source, the task or a message. Neither keeps any state between calls.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>Knows where a species is to be had, and leads the player there.</summary>
public static class AnimalWays
{
    private static IProductManager Products => ServiceLocator.GetService<IProductManager>();
    private static ITaskManager Tasks => ServiceLocator.GetService<ITaskManager>();

    /// <param name="animal">The product of the species.</param>
    public static AnimalLockReason Find(IProductTemplate? animal)
    {
        if (animal is null) return AnimalLockReason.None;
        var stored = Products.GetWarehouse().GetProduct($"{animal.Id}", ignoreInfoMatch: true);
        if (Products.GetWarehouse().CountForZoo(animal.Id) > 0) return AnimalLockReason.Warehouse;
        if (stored is not null && Products.IsOffered(ProductLockReason.VIP, animal)) return AnimalLockReason.VIP;
        if (animal.GetExtensionData<ProductShopInfo>() is { } shop)
        {
            if (stored is not null && Products.IsOffered(ProductLockReason.SpecialOffer, animal)) return AnimalLockReason.SpecialOffer;
            // Holds the animal back only while its event is not running. With no event id, or with
            // the event active, the checks below decide.
            if (shop.EventId is { Length: > 0 } during && !ServiceLocator.GetService<IEventManager>().IsEventActive(during))
                return AnimalLockReason.Event;
            // A product the warehouse has no entry for counts as not unlocked. Without a task that
            // unlocks it, the search goes on.
            if (shop.UnlockRequired && stored is not { ManuallyUnlocked: true } && Tasks.FindUnlockTask(animal.Id) is not null)
                return AnimalLockReason.Quest;
            // With a MinLevel of 5, a player at level 4 gets HigherLevel and one at level 5 gets
            // NotBought. An animal in no category skips this and can only come from a booster.
            if (shop.Categories.Count > 0)
                return ServiceLocator.GetService<IUserLevelProvider>().Level!.Level < animal.MinLevel
                    ? AnimalLockReason.HigherLevel : AnimalLockReason.NotBought;
        }
        return Products.IsOffered(ProductLockReason.Booster, animal) ? AnimalLockReason.Booster : AnimalLockReason.Unavailable;
    }

    /// <summary>Takes him there, or tells him what it is that he has to wait for.</summary>
    public static void Lead(AnimalLockReason reason, IProductTemplate? animal)
    {
        // A null animal is fine only for reasons that end in the default case, such as the None
        // that Find returns for it.
        switch (reason)
        {
            case AnimalLockReason.NotBought: Open(ProductLockReason.NotBought); break;
            case AnimalLockReason.Warehouse: Open(ProductLockReason.Warehouse); break;
            case AnimalLockReason.Event: Open(ProductLockReason.Event); break;
            case AnimalLockReason.SpecialOffer: Open(ProductLockReason.SpecialOffer); break;
            case AnimalLockReason.VIP: Open(ProductLockReason.VIP); break;
            case AnimalLockReason.Booster: Products.ShowLockReason(ProductLockReason.Booster, animal!); break;
            case AnimalLockReason.HigherLevel: Tell("shop_level_required", "icon_level", "level", $"{animal!.MinLevel}"); break;
            // The task is looked up again, and if there is none by now the default message is
            // shown.
            case AnimalLockReason.Quest when Tasks.FindUnlockTask(animal!.Id) is { } task: Tasks.ShowTaskPopup(task); break;
            default: Tell("animal_stats_animal_unavailable", Icons.ATTENTION); break;
        }

        void Open(ProductLockReason source) => Products.OpenSource(source, animal!);
    }

    /// <summary>
    /// The key gets two endings, one for the text and one for the title. The tokens are name and
    /// value in turn and fill only the text.
    /// </summary>
    private static void Tell(string key, string icon, params string[] tokens) =>
        ServiceLocator.GetService<IMessageBus>().Show(
            new ShowTextMessage(typeof(AnimalWays), Loca.Get($"{key}_text", tokens), Loca.Get($"{key}_title"), icon));
}
