using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Health;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>The base of the panels for what one patient needs.</summary>
public abstract class AnimalWidget : NeedWidget
{
    /// <summary>How much of the window's height it fills at most.</summary>
    private const float ViewShare = 0.6f;

    private int progress;

    /// <summary>Shows how many steps are done, if the panel has it.</summary>
    public Text? ProgressText;

    /// <summary>That of the last time it showed.</summary>
    protected AnimalDataProvider? Animal { get; private set; }

    protected override IEnumerable<AnimalDataProvider> Animals => Animal?.Owner is null ? [] : [Animal];

    /// <summary>From afar a single animal is too small to see what ails it.</summary>
    protected virtual float LeastZoom => 0.9f;

    /// <summary>With it comes its enclosure, if it has one.</summary>
    public void SetAnimal(AnimalDataProvider? animal)
    {
        Animal = animal;
        SetEnclosure(animal?.EnclosureEntity?.GetModule<EnclosureDataProvider>());
    }

    public override int GetProgress() => progress;

    protected override void Init()
    {
        base.Init();
        ListenTo<ToggleAnimalNeedUIMessage>(message =>
        {
            if (message.NeedType == NeedType) OnToggleUI(message);
        });
        ListenTo<AnimalNeedFulfilledMessage>(message =>
        {
            if (IsOwn(message)) OnAnimalNeedFullfilled(message);
        });
        ListenTo<AnimalHealedMessage>(message =>
        {
            // What the player has done for others by then is not lost.
            if (message.Animal != Animal || Session is not { } session) return;
            if (session.Served.Count > 0) session.Commit();
            else session.End();
        });
    }

    /// <summary>Only those for its own need come here.</summary>
    protected virtual void OnToggleUI(ToggleAnimalNeedUIMessage message)
    {
        ToggleVisible(false);
        if (!message.Visible) return;
        SetAnimal(message.Animal);
        ToggleVisible(true);
    }

    /// <summary>Whether the player has done this through the open panel.</summary>
    protected virtual bool IsOwn(AnimalNeedFulfilledMessage message) => Session?.Claim(message) == true;

    protected virtual void OnAnimalNeedFullfilled(AnimalNeedFulfilledMessage message)
    {
        PlaySmallXpEffects(message.Animal.Middle());
        ProgressNeed(message.Animal.Middle(), message.Animal);
    }

    protected override NeedModule? GetModule() => Animal?.Owner is null ? null : Animal.GetNeedModuleByNeedType(NeedType);

    protected override BasePaymentRequest CreateAccelerateRequest() =>
        new AccelerateAnimalNeedRequest(Animal!, NeedType, NeedRequest.PriceAtOnce(NeedType));

    protected override void OnShown()
    {
        progress = 0;
        base.OnShown();
        CountOpening();
        SetXp();
        SetProgress();
    }

    protected virtual void CountOpening() => Services.GetService<IStatistics>().Raise(Tallies.WindowOpened("rehab_need_minigame"));

    /// <summary>The meadow is too wide to be seen whole, and the patient may walk all over it.</summary>
    protected override void Focus()
    {
        var (camera, middle) = (ParkInputComponent.Instance.CameraComponent, Animal!.Middle());
        // The view is aimed at the ground: that of a giraffe's middle lies far behind its feet.
        var (ahead, height) = (camera.Transform.Forward, middle.Y - ParkHeights.EnclosureFloor);
        var behind = middle + ahead * (height / Math.Abs(ahead.Y));
        FocusOn(
            Cell.GetCell((int)behind.X, (int)behind.Z), Enclosure!.Owner,
            Math.Min(LeastZoom, camera.ZoomToSee(new(0, 2 * height, 0), ViewShare)));
    }

    protected virtual void SetProgress() => Progress.UpdateCurrentAndMaxAmount(0, 1);

    /// <returns>What one step brings.</returns>
    protected virtual int SetXp()
    {
        var gain = GetXpGain(Animal);
        (XpLabel.MaxAmount, XpLabel.CurrentAmount) = (gain, gain * progress);
        return gain;
    }

    protected override void ProgressNeed(Vector3 worldPosition, AnimalDataProvider? animal)
    {
        progress++;
        ProgressText?.Content = $"{progress}";
        Progress.CurrentAmount++;
        Collect(worldPosition, SetXp());
    }
}
