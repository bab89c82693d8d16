/*
 * Keeps the player's card packs, their templates and the looks of their chests. Packs come with
 * the user data or through AddBooster. OnOpenBooster picks the one to unpack and asks for its
 * cards, OpenBooster puts them in, and RevealItem and RedeemItems turn them over and cash them in
 * through commands. ResumeGame brings back a pack still in play once loading ends or a window
 * closes. AddBooster and OpenBooster announce themselves with a BoosterAmountChangedMessage, on
 * which displays of the amount can rely.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Boosters.CardGame;
using Halvorn.Fennic.Features.Boosters.Commands;
using Halvorn.Fennic.Features.Boosters.Shop;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Boosters;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Boosters;

/// <inheritdoc cref="IBoosterManager"/>
public sealed class BoosterManager : InitializableService, IBoosterManager, ITemplateRequester, IGraphLoader
{
    public const string PRODUCT_ID_BOOSTER_KEY = "product_booster_key";

    private readonly IProductManager products;
    private readonly IUserLevelProvider levels;
    private readonly IInstanceManager instances;
    private readonly IGameConstants constants;
    private readonly Dictionary<string, BoosterDefinition> definitions = [];
    /// <summary>
    /// Replaced together with configs when the template request is answered; until then both are
    /// empty and GetTemplate throws.
    /// </summary>
    private List<VOBoosterTemplate> templates = [];
    private List<VOBoosterConfig> configs = [];
    private List<VOBooster> owned = [];

    public BoosterManager(
        IMessageBus messageBus, IUserLevelProvider levels, IProductManager products, IInstanceManager instances, IGameConstants constants)
        : base(messageBus)
    {
        (this.products, this.levels, this.instances, this.constants) = (products, levels, instances, constants);
        // This subscription and the next hold from construction on and aren't given to
        // AddSubscribtionForCleanup, unlike those in InitializeSelf.
        messageBus.Subscribe<UserDataReceivedMessage>(message => owned = message.UserData.Boosters);
        messageBus.Subscribe<WindowClosedMessage>(_ =>
        {
            // Another window may be on its way, and then they come after that.
            if (ServiceLocator.GetService<INavigator>().CurrentNavigate is null) ResumeGame();
        });
        var contents = new BoosterContents(this);
        products.RegisterProductInfoHandler(contents);
        products.RegisterProductSource(ProductLockReason.Booster, contents);
    }

    /// <summary>
    /// Worked out at each call, since the park can change; empty as long as there is no park data.
    /// </summary>
    public IReadOnlyList<IBoosterTemplate> AvailableTemplates =>
        [.. templates.Where(template => instances.Own.ParkManager.ParkData is { } park && template.ParkTypes.Contains(park.ParkType))];

    public IReadOnlyList<IBoosterTemplate> AllTemplates => templates;
    public VOBooster? CurrentBoosterToUnpack { get; set; }

    private IWarehouseManager Warehouse => products.GetWarehouse();
    private CardRules Rules => new((int)constants.GetNumber("booster_free_cards_amount"));

    public ITemplateRequest GetRequest() => new TemplateRequest<BoosterTemplateResult>((result, _) =>
    {
        (templates, configs) = (result.Booster, result.Configs);
        // Configs name packs by id, so they can be applied only once the templates are in place.
        RefreshActiveBoosterConfigs();
    }, "booster", "getBoosterTemplates");

    /// <summary>
    /// The pack gets a new id and the level that the player has now, so the level must be known by
    /// then.
    /// </summary>
    public IBooster AddBooster(string templateId)
    {
        var booster = new VOBooster { Id = MongoId.CreateNew(), TemplateId = templateId, UserLevel = levels.Level!.Level };
        AddBooster(booster);
        return booster;
    }

    public void AddBooster(VOBooster booster)
    {
        owned.Add(booster);
        Bus.Publish(new BoosterAmountChangedMessage(this));
    }

    /// <summary>
    /// Opened packs don't count, though they may still stand in owned.
    /// </summary>
    public int GetBoosterAmount(string templateId) => owned.Count(pack => pack.TemplateId == templateId && !pack.Opened);

    /// <summary>
    /// Zero for a pack that this park doesn't offer, even if the player owns some.
    /// </summary>
    public int GetBoosterAmountForCurrentPark(string templateId) =>
        AvailableTemplates.Any(template => template.Id == templateId) ? GetBoosterAmount(templateId) : 0;

    /// <summary>
    /// With 2 unopened packs and 3 of the product that pays for one, this gives 5.
    /// </summary>
    public int GetOpenableAmount(IBoosterTemplate template) => GetBoosterAmount($"{template.Id}") + StoredAmount(template);

    /// <summary>
    /// The rule gets the packs and the products that stand for them separately, and the limit from
    /// the constants. An unknown id throws in GetTemplate.
    /// </summary>
    public bool CheckIfBuyable(string templateId, uint amount) => PackTrade.MayBuy(
        GetBoosterAmount(templateId), StoredAmount(GetTemplate(templateId)), amount, (int)constants.GetNumber("booster_limit"));

    public void OpenBoosterWindow()
    {
        // Configs may have begun or ended since the templates came, so the boosts are worked out
        // again before the window shows them.
        RefreshActiveBoosterConfigs();
        Bus.Publish(new Navigate(this, typeof(BoosterWindow), mode: WindowMode.ShowBalance, windowAction: new BoosterWindowAction()));
    }

    public void OnOpenBooster(IBoosterTemplate template)
    {
        // One of the products in the warehouse becomes a pack first.
        if (template.GetPrice(levels.Level!.Level, noProductPrice: false) is VOProductPrice product && StoredAmount(template) > 0)
            new BuyBoosterRequest(this, template, product, 1).Execute();

        // Packs opened but not redeemed are taken too, so that a game begun with this kind can go
        // on. If there is none this becomes null, and no command follows.
        CurrentBoosterToUnpack = owned.Find(pack => pack.TemplateId == template.Id && pack.Id.Value is not null && !pack.Redeemed);
        // Cards are asked for only if the pack has none, isn't opened and isn't being opened, so a
        // second click sends no second command.
        if (CurrentBoosterToUnpack is { Items: [], Opened: false, isOpening: false } pack) new OpenBoosterCommand(pack, this).Execute();
    }

    public void OpenBooster(string templateId, List<VOBoosterItem> items)
    {
        var ofKind = owned.FindAll(pack => pack.TemplateId == templateId && pack.Id.Value is not null && !pack.Redeemed);
        // Nothing happens if a pack of this kind is opened but not redeemed, or if there is none;
        // otherwise the first one in the order of owned gets the cards.
        if (ofKind.Exists(static pack => pack.Opened) || ofKind is not [var next, ..]) return;
        next.Items = items;
        Bus.Publish(new BoosterAmountChangedMessage(this));
    }

    public void RevealItem(IBooster booster, IBoosterItem item)
    {
        var pack = Find(booster);
        // Whether a key is taken is decided by what was revealed before this card, so it is asked
        // before the command runs.
        new RevealItemCommand(pack, pack.Items.Find(card => card.Id == item.Id)!, this, Rules.TakesKey(pack.Revealed)).Execute();
    }

    public void RedeemItems(IBooster booster) => new RedeemItemsCommand(Find(booster)).Execute();

    public int GetKeyAmount() => Warehouse.GetProductCount(PRODUCT_ID_BOOSTER_KEY);

    public IProductTemplate GetKeyProduct() => products.GetTemplate(PRODUCT_ID_BOOSTER_KEY);

    public IBoosterTemplate GetTemplate(string? id) =>
        FindTemplate(id ?? "") ?? throw new KeyNotFoundException($"No Booster Template found for id {(id is null or "" ? "<NULL>" : id)}");

    public IBoosterTemplate? FindTemplate(string id) => templates.Find(template => template.Id == id);

    /// <summary>
    /// If several packs have this icon the first one counts; if none has, there is no price.
    /// </summary>
    public IBasePrice? GetPriceByProductIcon(string productIcon, int userLevel) =>
        templates.Find(template => template.ProductIcon == productIcon)?.GetPrice(userLevel, noProductPrice: true);

    public BoosterDefinition? GetBoosterDefinition(string id) => definitions.GetValueOrDefault(id);

    /// <summary>
    /// Swaps the owned pack of the same id for this one, which moves to the end of the list, so
    /// OnOpenBooster finds others of its kind first. Throws if the player has no such pack, and
    /// sends no message.
    /// </summary>
    public void UpdateBooster(VOBooster booster)
    {
        owned.Remove(Find(booster));
        owned.Add(booster);
    }

    /// <summary>
    /// The list itself and not a copy. New user data puts another list in its place, so don't hold
    /// on to it.
    /// </summary>
    public List<VOBooster> GetCurrentUserBooster() => owned;

    /// <summary>Reads what the chests look like. The first one of a pack counts.</summary>
    public void Load(IGraphSerializer node)
    {
        foreach (var chest in node.GetChildNodes("booster"))
        {
            definitions.TryAdd(chest.GetAttribute("id", ""), new(
                chest.GetAttribute("openEffect", ""), chest.GetAttribute("bgEffect", ""), chest.GetAttribute("bannerName", ""),
                [.. chest.GetChildNodes("component").Select(static part => part.GetAttribute("skin", ""))]));
        }
    }

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<LoadingScreenHiddenMessage>(_ => ResumeGame()));
        AddSubscribtionForCleanup(Bus.Subscribe<SendPushNotificationMessage>(_ => Remind()));
        // Another park may offer other packs.
        AddSubscribtionForCleanup(Bus.Subscribe<ParkReceivedMessage>(_ => Bus.Publish(new BoosterAmountChangedMessage(this))));
        IsInitializedSelf = true;
    }

    /// <summary>
    /// Lets go of what belongs to the user; templates, configs and definitions stay.
    /// </summary>
    protected override void DeInitializeSelf() => (owned, CurrentBoosterToUnpack) = ([], null);

    /// <summary>Cards that were not cashed in come back, as after a crash.</summary>
    private void ResumeGame()
    {
        if (owned.Find(static pack => pack.IsInPlay) is { } pack) BoosterGameWindow.Show(this, pack);
    }

    /// <summary>The products that stand for a pack.</summary>
    private int StoredAmount(IBoosterTemplate template) =>
        template.Prices.OfType<VOProductPrice>().FirstOrDefault() is { } price ? Warehouse.GetProductCount(price.ProductId) : 0;

    /// <summary>
    /// Compares ids, so a caller may pass another object for the same pack and still reach the one
    /// in owned.
    /// </summary>
    private VOBooster Find(IBooster booster) => owned.Find(pack => pack.Id == booster.Id)
        ?? throw new InvalidOperationException($"The player has no pack {booster.Id}.");

    private void RefreshActiveBoosterConfigs()
    {
        // Cleared for all of them first, or the items of a config that has ended would stay
        // boosted.
        foreach (var template in templates) template.Boosted = [];
        // If two running configs name the same pack, the items of the later one replace the
        // earlier ones. A config for an unknown pack throws.
        foreach (var config in configs.Where(static config => config.IsRunning))
            ((VOBoosterTemplate)GetTemplate(config.BoosterId)).Boosted = [.. config.BoostedItems.Select(static id => new VOBoostedItem(id))];
    }

    /// <summary>Tells the player when the next rare cards come.</summary>
    private void Remind()
    {
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.Booster)) return;
        // The earliest start still ahead: with starts at 100, 200 and 300 and the time at 150, it
        // is the one at 200. Null if none is left.
        var next = configs.Where(static config => config.Start > EpochTime.NOW()).MinBy(static config => config.Start.ToLong());
        var reminders = ServiceLocator.GetService<IPushNotificationsManager>();
        // Without a coming start, the notification service or a text for it there is no reminder;
        // of several texts the first is used.
        if (next is null || reminders?.GetTemplatesById("push_notification_boosted_item") is not [var words, ..]) return;
        reminders.SendNotification(new(
            Loca.Get(words.TitleKey), Loca.Get(words.TextKey), next.Start.DateTime, PushNotificationType.BoostedItem, null)
        {
            LargeIconName = words.Icon,
        });
    }
}
