/*
 * Keeps the state of the shell game: which game runs, what the player has opened and bought, and
 * which shell is selected. The template request supplies the game and the user data message
 * supplies the player's past; all times are then worked out from the clock and the cycles of the
 * active game. OpenShell and BuyOffer add to the same user data that the questions about opened
 * shells and bought offers search, so views see a change at once.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Games.ShellGame.Views;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Games.ShellGame;

/// <inheritdoc cref="IShellgameManager"/>
public class ShellgameManager : InitializableService, IShellgameManager, ITemplateRequester
{
    private readonly IPaymentManager payments;
    private OpenedShell? lastOpenedShell;
    private ShellgameConfig? nextShellgame;

    public ShellgameManager(IMessageBus messageBus, IPaymentManager payments) : base(messageBus)
    {
        this.payments = payments;
        messageBus.Subscribe<UserDataReceivedMessage>(message =>
        {
            ShellgameUserData = message.UserData.ShellgameUserData;
            (SeenTip, lastOpenedShell) = (ShellgameUserData?.SeenTip == true, ShellgameUserData?.LastOpenedShell);
        });
    }

    /// <summary>
    /// The game that was found may still lie ahead or have ended since, so the clock is asked each
    /// time.
    /// </summary>
    public virtual ShellgameConfig? ActiveShellgame => nextShellgame is { } game && game.Cycles.RunsAt(Now) ? game : null;
    public ShellgameUserData? ShellgameUserData { get; set; }
    public bool SeenTip { get; private set; }
    public Shell? SelectedShell { get; set; }
    /// <summary>
    /// True means that no effect is due. Picking a cup sets it to false, and the results view sets
    /// it back.
    /// </summary>
    public bool RewardEffectPlayed { get; set; } = true;

    public OpenedShell? LastOpenedShell
    {
        // An opening from another game counts as none, since its time would mean nothing in the
        // cycles of this one.
        get => ActiveShellgame is { } game && lastOpenedShell?.ShellgameId == game.Id ? lastOpenedShell : null;
        set => lastOpenedShell = value;
    }

    public long Cooldown => ShellOpenedThisCycle ? TimeUntilNextCycle : 0;
    public bool OnCooldown => Cooldown > 0;

    /// <summary>
    /// LastOpenedShell is null without an active game, which is what the exclamation mark relies
    /// on.
    /// </summary>
    public bool ShellOpenedThisCycle =>
        LastOpenedShell is { } last && ActiveShellgame!.Cycles.IsThisCycle(last.OpenedTime.ToLong(), Now);

    public long TimeSinceLastCycleStarted => ActiveShellgame?.Cycles.SinceCycleBegan(Now) ?? 0;
    public long TimeUntilNextCycle => ActiveShellgame?.Cycles.UntilNextCycle(Now) ?? 0;
    public long TimeUntilLastCycle => ActiveShellgame?.Cycles.UntilLastCycle(Now) ?? 0;

    private static long Now => EpochTime.NOW().ToLong();

    /// <summary>
    /// If no game in the list is still to end, the present one is kept. Of two with the same start
    /// the later in the list wins, because the list is reversed and MinBy takes the first of
    /// equals.
    /// </summary>
    public virtual ITemplateRequest GetRequest() => new TemplateRequest<List<ShellgameConfig>>(
        (games, _) => nextShellgame = FindNextShellgame(games) ?? nextShellgame, "shellGame", "getShellGameConfig");

    public void OpenShellgameWindow()
    {
        if (ActiveShellgame is not { } game) return;
        // After a restart, nothing is selected yet.
        if (!game.Cycles.IsLastCycle(Now) && OnCooldown)
            SelectedShell ??= game.Shells.Find(shell => shell.ShellId == LastOpenedShell!.ShellId);
        Bus.Publish(new Navigate(this, typeof(ShellgameWindow)));
    }

    public bool OpenShell(Shell shell)
    {
        var command = new OpenShellCommand(shell, this);
        command.Execute();
        if (!command.Executed) return false;
        // This has to follow the command, which must still find the cycle unused and the shell
        // unopened. The field serves the cooldown, the list the question whether a shell was
        // opened before.
        lastOpenedShell = new(shell.ShellId, EpochTime.NOW(), ActiveShellgame!.Id);
        (ShellgameUserData ??= new()).OpenedShells.Add(lastOpenedShell);
        return true;
    }

    public List<OpenedShell> GetOpenedShellsForActiveShellgame() =>
        ShellgameUserData?.OpenedShells.FindAll(shell => shell.ShellgameId == ActiveShellgame?.Id) ?? [];

    public List<BoughtOffer> GetBoughtOffersForActiveShellgame() =>
        ShellgameUserData?.BoughtOffers.FindAll(offer => offer.ShellgameId == ActiveShellgame?.Id) ?? [];

    public bool ShellHasBeenOpened(int shellId) => GetOpenedShellsForActiveShellgame().Exists(shell => shell.ShellId == shellId);

    public bool OfferHasBeenBought(int shellId) => GetBoughtOffersForActiveShellgame().Exists(offer => offer.ShellId == shellId);

    public void BuyOffer(Shell shell, bool discounted)
    {
        if (OfferHasBeenBought(shell.ShellId)) return;
        var price = new VOPrice(discounted ? shell.DiscountedPrice : shell.Price, Currency.Premium);
        var request = new BuyShellgameOfferRequest(shell.ShellId, shell.Offer, price, 1);
        // A product that is not found gets the general text.
        var product = ServiceLocator.GetService<IProductManager>().FindTemplate(shell.Offer.ProductId);
        var text = product?.HasExtensionData<IConstructionPlan>() == true
            ? "shellgame_offer_popup_text_park" : "shellgame_offer_popup_text";
        request.ShowConfirmationPopup(Loca.Get("shellgame_offer_popup_title"), Loca.Get(text), _ =>
        {
            // Runs only when the popup calls back. If the payment fails, nothing is recorded and
            // nobody is told.
            if (!payments.ExecuteRequest(request)) return;
            (ShellgameUserData ??= new()).BoughtOffers.Add(new(shell.ShellId, ActiveShellgame!.Id));
            // The purchase is already on record here, so listeners who ask OfferHasBeenBought hear
            // yes.
            Bus.Publish(new ShellgameOfferBoughtMessage(this, shell.ShellId));
        }, icon: "");
    }

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() => (SelectedShell, RewardEffectPlayed) = (null, true);

    /// <summary>The first one that has not ended yet.</summary>
    private static ShellgameConfig? FindNextShellgame(List<ShellgameConfig> games) =>
        games.Where(static game => !game.EndDate.isPast()).Reverse().MinBy(static game => game.StartDate.ToLong());
}
