/*
 * Works out which bundle is on offer and tells the game when that changes. The first period that
 * runs and has no purchase counted names the bundle by its id. This is worked out anew at each
 * call, so it follows the clock and the statistics without being stored. Only the last published
 * bundle is kept, for Look to compare with; TimedUpdate and received statistics both lead there.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <inheritdoc cref="ISpecialOffersManager"/>
public sealed class SpecialOffersManager(
    IMessageBus messageBus, IStatistics statistics, IUnlockManager unlocks, IProductManager products)
    : InitializableService(messageBus), ISpecialOffersManager, ITemplateRequester, IUpdatable, IProductSource
{
    private SpecialOffersConfig config = new();
    private SpecialOfferBundle? last;
    private float sinceLook;

    public IReadOnlyList<SpecialOfferBundle> Bundles => config.Bundles;

    /// <summary>The time of the bundle that is on offer.</summary>
    public SpecialOfferPeriod? ActivePeriod => config.Periods.FirstOrDefault(
        period => period.IsRunning && statistics.GetStatValue(Counters.SpecialOfferBought(period.Id)) == 0);

    /// <summary>
    /// Being open takes more than an active bundle: the service must be initialized and the feature
    /// unlocked. Show and Offers rely on this when they take the bundle as not null.
    /// </summary>
    public bool IsOpen => IsInitialized && unlocks.IsFeatureUnlocked(UnlockableFeature.SpecialOffers) && GetActiveBundle() is not null;

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<SpecialOffersConfig>((received, _) => config = received, "payment", "getSpecialOffersConfig");

    /// <summary>
    /// None also if the period names a bundle that the config lacks.
    /// </summary>
    public SpecialOfferBundle? GetActiveBundle() =>
        ActivePeriod is { } period ? Bundles.FirstOrDefault(bundle => bundle.Id == period.BundleId) : null;

    public void Show()
    {
        if (IsOpen)
            Bus.Show(new ShowPopupMessage(
                this, typeof(SpecialOffersNotification), null, new SpecialOffersNotificationData { Bundle = GetActiveBundle()! }));
    }

    public bool Offers(IProductTemplate product) =>
        IsOpen && GetActiveBundle()!.Actions.OfType<AddProductAction>().Any(gift => product.Id.Equals(gift.ProductId));

    public void Open(IProductTemplate product) => Show();

    public void SetUpdater(IUpdater updater) => updater.AddUpdatable(this);

    public bool TimedUpdate(float dtime)
    {
        // Before initialization no time adds up. At 0.4 seconds a call, the third reaches 1.2 and
        // looks; the 0.2 left over is dropped.
        if (!IsInitialized || (sinceLook += dtime) < 1) return true;
        sinceLook = 0;
        Look();
        return true;
    }

    public bool OnFixedStep(float dtime) => true;

    /// <summary>Tells everybody if another bundle is on offer now.</summary>
    public void Look()
    {
        var active = GetActiveBundle();
        // Compared by reference, so a newly received config counts as a change even if the ids are
        // the same.
        if (active == last) return;
        last = active;
        Bus.Publish(new SpecialOfferChangedMessage(this, active));
    }

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<StatisticsReceivedMessage>(_ => Look()));
        products.RegisterProductSource(ProductLockReason.SpecialOffer, this);
        IsInitializedSelf = true;
    }

    /// <summary>
    /// Forgetting it makes the next Look publish a running bundle again.
    /// </summary>
    protected override void DeInitializeSelf() => last = null;
}
