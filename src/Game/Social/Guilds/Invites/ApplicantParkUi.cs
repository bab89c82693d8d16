/*
 * Shows an applicant's details over his park while the player visits it. ParkSwitchedMessage
 * drives it: a park of type Applicant turns the overlay on, puts the panel down and sets Invite,
 * whose setter fills the texts, while any other park turns the overlay off. Accepting and
 * declining ask first, pass the invite's id to the invite manager and then travel home.
 */
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Loading;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>Lies over the park of somebody who wants to join the guild: his figures, his words, and the answer.</summary>
public class ApplicantParkUi : ViewModelBehavior
{
    private IGuildManager guilds = null!;
    private Tween? slide;

    /// <summary>Where the panel lies while it is down. How far it goes up depends on what the applicant has written.</summary>
    private Vector2 low;

    private bool panelUp;

    public SceneObject ForeignParkUi = null!, ArrowBase = null!;

    public Button CloseButton = null!;

    /// <summary>The panel, which slides up from below.</summary>
    public Element InfoBase = null!;

    public Text ApplicantName = null!, MessageField = null!, ExtensionCount = null!, Animals = null!, HighestAnimalLevel = null!;
    public Text BabiesCount = null!, ZazLevel = null!, UserLevel = null!, Visitors = null!;

    public float SlideTime { get; set; } = 1;

    /// <summary>How much further than its height the panel goes.</summary>
    public float HeightOffset { get; set; }

    public Easing EaseType { get; set; }

    /// <summary>Without one, only the way home is shown.</summary>
    public VOGuildInvite? Invite
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private IGuildInviteManager Invites => guilds.GetInviteManager();

    [Operation]
    public void Leave()
    {
        // Locked at once, so that a second press can't start the way home again.
        CloseButton.Interactable = false;
        Invites.ReturnToOwnZaz();
    }

    [Operation]
    public void AcceptInvite() => Ask("guild_invite_accept_confirmation", "icon_guild_application", Invites.AcceptInvite);

    [Operation]
    public void DeclineInvite() => Ask("guild_invite_decline_confirmation", "icon_bin", Invites.DeclineInvite);

    /// <summary>Slides the panel up or down.</summary>
    [Operation]
    public void OnInfoClicked()
    {
        // A slide under way is finished before panelUp turns, because its OnDone reads that flag
        // for the arrow.
        slide?.Cancel(callDone: true);
        panelUp = !panelUp;
        // With low.Y at 10, a height of 200 and an offset of 20, the panel goes up to 230. The
        // start is taken now, as Position changes with each step.
        var (start, target) = (InfoBase.Position, panelUp ? low with { Y = low.Y + InfoBase.Height + HeightOffset } : low);
        slide = World.System<Tweens>().Start(InfoBase, SlideTime, share => InfoBase.Position = Vector2.Lerp(start, target, share)).Ease(EaseType)
            .OnDone(() =>
            {
                InfoBase.Position = target;
                ArrowBase.ActiveSelf = !panelUp;
            });
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        // Read before anything slides, since each way down and each reset leads back to this
        // place.
        low = InfoBase.Position;
    }

    protected override void registerServices()
    {
        base.registerServices();
        guilds = Services.GetService<IGuildManager>();
    }

    protected override void Init()
    {
        base.Init();
        ForeignParkUi.ActiveSelf = false;
        ListenTo<ParkSwitchedMessage>(message => OnParkSwitched(message.New));
        // Nobody turns back before he has arrived.
        ListenTo<LoadingScreenHiddenMessage>(_ => CloseButton.Interactable = true);
        ListenTo<DeInitializeApplicationMessage>(_ => ForeignParkUi.ActiveSelf = false);
    }

    private void OnParkSwitched(Instance park)
    {
        ForeignParkUi.ActiveSelf = park.Type == InstanceType.Applicant;
        if (park.Type != InstanceType.Applicant) return;
        CloseButton.Interactable = false;
        // A slide still running would pull the panel away from the place that the next line gives
        // it.
        slide?.Cancel();
        (panelUp, InfoBase.Position, ArrowBase.ActiveSelf) = (false, low, true);
        // Comes last, because the setter refreshes at once and fills the panel from the park that
        // is current now. It does so even when the invite is the same as before.
        Invite = Invites.GetInviteForCurrentVisit();
    }

    private void Refresh()
    {
        InfoBase.Object.ActiveSelf = Invite is not null;
        // The texts keep their old words here, but the panel that holds them is already off.
        if (Invite is not { } invite) return;

        var park = Services.GetService<IInstanceManager>().Current;
        var animals = park.ParkManager.ParkData?.Animals ?? [];
        ApplicantName.Content = Loca.Get("zaz_name", "user", invite.Username ?? "");
        MessageField.Content = invite.Data.Message ?? "";
        (ZazLevel.Content, UserLevel.Content) = ($"{invite.ZazLevel}", $"{invite.Level}");
        Visitors.Content = StringUtils.FormatNumber(Services.GetService<IVisitorManager>().CalcMaxVisitors(park));
        ExtensionCount.Content = $"{park.ParkManager.ParkData?.UnlockedExtensions?.Count ?? 0}";
        Animals.Content = $"{animals.Count}";
        // DefaultIfEmpty keeps Max from failing in a park without animals.
        HighestAnimalLevel.Content = $"{animals.Select(static animal => animal.Level).DefaultIfEmpty().Max()}";
        // Goes by whether AdultTime is set, not by the clock.
        BabiesCount.Content = $"{animals.Count(static animal => animal.AdultTime is not null)}";
    }

    private void Ask(string question, string icon, Action<string> answer)
    {
        // Held in a local, so that the answer goes to the invite that the question named, even if
        // Invite changes while it is open. Name and message are escaped, so that what players
        // wrote isn't read as markup.
        if (Invite is not { } invite) return;
        Bus.Ask(this, question, icon, () =>
        {
            answer($"{invite.Data.Id}");
            Leave();
        }, "user", Markup.Escape(invite.Username ?? ""), "words", Markup.Escape(invite.Data.Message ?? ""));
    }
}
