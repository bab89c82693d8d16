/*
 * Runs a game with one patient for as long as the panel is shown. OnShown makes the ToyGame and
 * shares it with the input mode; each PlayedWithAnimalMessage that the game counts then moves the
 * need forward and shows a little experience. OnHidden drops the game, after which late messages
 * are ignored and a click is worth 0.
 */
using Halvorn.Core.Input;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Needs.Playing;

namespace Halvorn.Fennic.Features.Rehab.Playing;

/// <summary>Puts toys beside a patient, and counts how often the player makes it run after them.</summary>
public class AnimalPlayWidget : AnimalWidget
{
    public override NeedType NeedType => NeedType.Play_Rehab;

    /// <summary>None while it is hidden.</summary>
    public ToyGame? Game { get; private set; }

    /// <summary>
    /// An enclosure with water has its own text about bubbles. The enclosure must be known by the
    /// time this is read.
    /// </summary>
    protected override string InstructionKey => Enclosure!.IsAquaEnclosure ? "need_panel_bubbles" : base.InstructionKey;

    /// <summary>The ball needs room.</summary>
    protected override float LeastZoom => 0.55f;

    /// <summary>What one click brings.</summary>
    public override int GetXpGain(AnimalDataProvider? animal) => Game?.ShareOf(base.GetXpGain(animal)) ?? 0;

    protected override void Init()
    {
        base.Init();
        ListenTo<PlayedWithAnimalMessage>(OnPlayedWithAnimal);
    }

    protected override void OnShown()
    {
        base.OnShown();
        ShowHint("hint_play_selection");
        // The widget and the input mode have to hold the same game, or clicks would be counted in
        // one and shown from the other. It is made after the base call, so until then GetXpGain
        // gives 0.
        Services.GetService<IInputManager>().StartInputMode(new AnimalPlayingInputMode(Game = new ToyGame(Session!, Animal)));
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        Game = null;
    }

    protected override void Pause(bool paused) => Game?.Pause(paused);

    /// <summary>
    /// The bar counts clicks, not experience, so its end is the number of clicks in a game.
    /// </summary>
    protected override void SetProgress() => Progress.UpdateCurrentAndMaxAmount(GetProgress(), ToyGame.NumOfClicks);

    protected override int SetXp()
    {
        // The label shows the share of one click times the clicks so far, but no more than the
        // whole: with a share of 3, 4 clicks and a whole of 10, it reads 10 and not 12.
        var (share, all) = (GetXpGain(Animal), GetMaxProgress());
        (XpLabel.MaxAmount, XpLabel.CurrentAmount) = (all, Math.Min(share * GetProgress(), all));
        return share;
    }

    protected virtual void OnPlayedWithAnimal(PlayedWithAnimalMessage message)
    {
        // Count comes last, so a message about another animal never uses up a click of this game.
        // If it returns false, the click brings neither effects nor progress.
        if (Game is null || message.Animal != Game.Patient || !Game.Count()) return;
        PlaySmallXpEffects(message.WorldPos);
        ProgressNeed(message.Animal.Middle(), message.Animal);
    }
}
