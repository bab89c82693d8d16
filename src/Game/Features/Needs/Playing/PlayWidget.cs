/*
 * Shows the panel for playing and keeps its progress. A toggle message picks the enclosure and
 * shows the panel, which creates a ToyGame and hands it to a PlayingInputMode. That mode reports
 * each throw or burst by a message, which is counted here and turned into effects and progress.
 * Hiding drops the game, and later reports are then ignored.
 */
using Halvorn.Core.Input;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>Puts toys into an enclosure, and counts how often the player makes its animals run after them.</summary>
public class PlayWidget : EnclosureWidget
{
    public override NeedType NeedType => NeedType.Play;
    public override string AcceleratePopupTextLocaKey => "popup_accelerate_playing_text";

    /// <summary>None while it is hidden.</summary>
    public ToyGame? Game { get; private set; }

    protected override string InstructionKey => Enclosure!.IsAquaEnclosure ? "need_panel_bubbles" : base.InstructionKey;

    /// <summary>What one click brings, for all animals together.</summary>
    public override int GetXpGain(AnimalDataProvider? animal) => Game?.ShareOf(GetMaxProgress()) ?? 0;

    public override int GetProgress() => Game?.ClicksDone ?? 0;

    protected override void Init()
    {
        base.Init();
        ListenTo<ToggleAnimalNeedUIMessage>(OnToggle);
        ListenTo<PlayedWithEnclosureMessage>(OnPlayedWithAnimal);
    }

    protected override NeedModule? GetModule() => Enclosure?.Owner?.GetModule<EnclosureNeedPlayModule>();

    protected override BasePaymentRequest CreateAccelerateRequest() => new AcceleratePlayingRequest((EnclosureNeedPlayModule)GetModule()!);

    protected override void OnShown()
    {
        base.OnShown();
        Progress.UpdateCurrentAndMaxAmount(0, ToyGame.NumOfClicks);
        // Panel and input mode share this one game, so both see the same toys and the same count
        // of clicks.
        Services.GetService<IInputManager>().StartInputMode(new PlayingInputMode(Game = new ToyGame(Session!)));
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        Game = null;
    }

    protected override void Pause(bool paused) => Game?.Pause(paused);

    private void OnToggle(ToggleAnimalNeedUIMessage message)
    {
        if (message.NeedType != NeedType) return;
        // Hidden first even when it is to be shown, so the old enclosure is put away before
        // another is set. A message that only hides ends after this.
        ToggleVisible(false);
        if (!message.Visible) return;
        // The enclosure named in the message comes first; otherwise it is the home of the animal.
        SetEnclosure(message.Enclosure ?? message.Animal?.Home?.DataProvider);
        ToggleVisible(true);
    }

    private void OnPlayedWithAnimal(PlayedWithEnclosureMessage message)
    {
        // The order matters: Count is called only once the sender is known to be a toy of this
        // game, so a stranger's message uses up no click. If Count refuses, there are no effects
        // and no progress.
        if (Game?.Toys.FirstOrDefault(own => own == message.Sender) is not { } toy || !Game.Count()) return;
        message.Animal.PlaySound();
        // The entity is at its goal already, so the effects appear where the ball will land and
        // not where it is seen flying.
        var place = toy.Enclosure.SurfaceOf(toy.Owner.Spatial.Cell);
        PlaySmallXpEffects(place);
        ProgressNeed(place, message.Animal);
    }
}
