using System.Collections;
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Shows up to three of the animals that wait in its queue, and offers two things to do with the first or with all.</summary>
/// <typeparam name="TPopup">The popup itself, which names the queue.</typeparam>
/// <typeparam name="TData">What it is opened with.</typeparam>
public abstract class AnimalViewNotification<TPopup, TData> : AbstractNotification<TData>
    where TPopup : INotification
    where TData : AnimalViewNotificationData
{
    private const float EffectSeconds = 2.5f;

    /// <summary>A choice is being celebrated. Who joins meanwhile has to wait for the end of it.</summary>
    private bool celebrating;

    public List<AnimalPedestal> EntityViews { get; } = [];
    public Button Option1SingleButton = null!, Option1AllButton = null!, Option2SingleButton = null!, Option2AllButton = null!;
    public Element ActualButtonContainer = null!, AllButtons = null!;
    public Text OverheadText = null!, QueuedText = null!;
    public TextToolTipTrigger ToolTipTrigger = null!;

    public IEnumerable<AnimalDataProvider> DisplayedAnimals => EntityViews.Select(static view => view.Animal).OfType<AnimalDataProvider>();

    protected enum Option { First, Second }

    protected static AnimalQueue<TPopup> Queue => AnimalQueue<TPopup>.Current;

    protected abstract string Title { get; }
    protected abstract string QueueText { get; }

    /// <summary>The one that the single buttons are about.</summary>
    protected AnimalDataProvider First => EntityViews[0].Animal!;

    public override void Open()
    {
        base.Open();
        // They may have left the park while the popup waited for its turn.
        if (Queue.QueueCount == 0) Close();
    }

    public override void Close()
    {
        if (!IsOpen) return;
        base.Close();
        Queue.ClearQueue();
    }

    public void RefreshNotification()
    {
        if (celebrating || !IsOpen) return;
        if (Queue.QueueCount == 0)
        {
            Close();
            return;
        }
        var shown = ChooseShown(Queue.QueuedAnimals);
        foreach (var (place, view) in EntityViews.Index())
            if (place < shown.Count) view.Show(shown[place], CreateViewEntity(shown[place]));
            else view.Hide();
        (OverheadText.Content, QueuedText.Content) = (Title, QueueText);
        var several = QueuedText.Object.ActiveSelf = AllButtons.Object.ActiveSelf = shown.Count > 1;
        // Of one alone the heading says all, and stays in sight.
        (ToolTipTrigger.Title, ToolTipTrigger.Text) = several ? (Loca.Get("statistics_animals_title"), ListSpecies()) : ("", "");
        ActualButtonContainer.Alpha = AllButtons.Alpha = 1;
        OnRefresh();
    }

    protected static string NameOf(AnimalDataProvider animal) => ProductUtils.GetTranslation($"product_{animal.TemplateName}");

    /// <summary>Fills in what only this popup says of the animals.</summary>
    protected virtual void OnRefresh() { }

    protected virtual GameEntity CreateViewEntity(AnimalDataProvider animal) => AnimalPedestal.ModelOf(
        animal, animal.Data.AdultTime?.isPast() == false ? AnimalGrowthModule.BabyState : animal.Data.Gender.GetRenderState());

    protected virtual void OnOption1ChosenSingle() => OnSingleOptionChosen(Option.First);

    protected virtual void OnOption1ChosenAll() => OnAllOptionChosen(Option.First);

    protected virtual void OnOption2ChosenSingle() => OnSingleOptionChosen(Option.Second);

    protected virtual void OnOption2ChosenAll() => OnAllOptionChosen(Option.Second);

    protected void OnSingleOptionChosen(Option option)
    {
        Queue.Remove(First);
        StartRoutine(Celebrate(option, [EntityViews[0]]));
    }

    protected void OnAllOptionChosen(Option option)
    {
        StartRoutine(Celebrate(option, EntityViews));
        Queue.ClearQueue();
    }

    /// <summary>Makes way for a question. The animals stay in the queue, so that nobody announces them anew meanwhile.</summary>
    protected void StepAside() => base.Close();

    /// <summary>Comes back after the question, if anybody still waits.</summary>
    protected void Return(TData data, PopupFlag flags = PopupFlag.NotDefaultInputMode)
    {
        (data.Animal, data.AdditionalFlags) = (null, flags);
        if (Queue.QueueCount > 0 && !Queue.HasPopup) Bus.Show(new ShowPopupMessage(this, typeof(TPopup), null, data));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Bind(Option1SingleButton, OnOption1ChosenSingle);
        Bind(Option1AllButton, OnOption1ChosenAll);
        Bind(Option2SingleButton, OnOption2ChosenSingle);
        Bind(Option2AllButton, OnOption2ChosenAll);
    }

    protected override void Init()
    {
        base.Init();
        RefreshNotification();
        Queue.Changed += RefreshNotification;
    }

    protected override void DeInit()
    {
        Queue.Changed -= RefreshNotification;
        // It was taken off the screen without an answer.
        if (IsOpen) Queue.ClearQueue();
        celebrating = false;
        base.DeInit();
    }

    protected override void ProcessData(TData data)
    {
        if (data.Animal is { Owner: not null } animal) Queue.PutFirstIfMissing(animal);
    }

    /// <summary>Of more than there is room for, each is of another species, if there are enough of those.</summary>
    private IReadOnlyList<AnimalDataProvider> ChooseShown(IReadOnlyList<AnimalDataProvider> queue) =>
        queue.DistinctBy(static animal => animal.TemplateName).ToList() is var species && species.Count >= EntityViews.Count
            ? species : queue;

    private static string ListSpecies() => string.Join('\n', Queue.QueuedAnimals.Select(NameOf).Order()
        .CountBy(static name => name).Select(static species => $"-{species.Key} x {species.Value}"));

    private void Bind(Button button, Action choose) => button.Clicked += () =>
    {
        if (!IsOpen || celebrating) return;
        // One that has left the park meanwhile is nothing to decide about.
        if (DisplayedAnimals.All(Queue.Contains)) choose();
        else RefreshNotification();
    };

    private IEnumerator Celebrate(Option option, List<AnimalPedestal> views)
    {
        celebrating = true;
        // They only fade: without them the popup would jump.
        ActualButtonContainer.Alpha = AllButtons.Alpha = 0.25f;
        foreach (var view in views) view.Play(option == Option.First ? view.Option1Effect : view.Option2Effect);
        yield return Wait.Seconds(EffectSeconds);
        celebrating = false;
        RefreshNotification();
    }
}
