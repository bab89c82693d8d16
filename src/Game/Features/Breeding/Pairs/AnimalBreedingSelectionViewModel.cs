/*
 * Shows one animal as a card, both in the lists of BreedingWindow and in the two places for the
 * chosen pair. Setting the animal redraws the card and starts a timer that counts down its rest
 * second by second. A click sends the animal up to the window's AnimalSelected, while dragging
 * reads it from DragSource.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>An animal that can be chosen or has been. It can be dragged as well.</summary>
public sealed class AnimalBreedingSelectionViewModel : ViewModelBehavior, IDragObjectDataProvider
{
    public Card Card = null!;
    public ProductImage ProductImage = null!;
    public Text Popularity = null!;
    public Countdown BreedingCooldown = null!;
    public Image Gender = null!;
    public LevelBadge LevelBadge = null!;

    /// <summary>None leaves its place empty.</summary>
    public AnimalDataProvider? Animal
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public bool IsChosen { set => Card.Chosen = value; }

    public Sprite? Sprite => ProductImage.Image.Sprite;
    public object? DragSource => Animal;
    public Transform? DragObjectPosition => Object.Transform;
    public DragDropControle? DragControle() => null;
    public DragCursorType DragCursorType => DragCursorType.Default;
    public bool MayDrag() => Animal is not null;

    [Operation]
    public void OnClick()
    {
        // The window is reached by the name of its method, so that method must keep taking a
        // single AnimalDataProvider.
        if (Animal is not null) Object.Call(nameof(BreedingWindow.AnimalSelected), Animal);
    }

    protected override void OnTimerTick()
    {
        // No animal or no cooldown counts as 0 and hides the countdown. With 1 second left it
        // still shows and ticks on; at 0 it hides and the timer stops.
        var left = Animal?.Data.BreedingCooldown?.GetRemainingSeconds() ?? 0;
        (BreedingCooldown.Object.ActiveSelf, BreedingCooldown.Left) = (left > 0, DateUtils.timeSpanString(left));
        if (left < 1) StopTimer();
    }

    private void Refresh()
    {
        // Comes before the early return, or a card that has been emptied would go on ticking.
        StopTimer();
        Card.Object.ActiveSelf = Animal is not null;
        if (Animal is not { Data: var data }) return;

        (LevelBadge.Level, LevelBadge.IsShiny) = (data.Level, data.IsShiny);
        Popularity.Content = $"+{StringUtils.FormatNumber(Animal.Owner.GetModule<AnimalGrowthModule>()!.Popularity)}";
        ProductImage.Product = Animal.Product;
        Gender.ShowIcon(data.Gender.GetBigIcon());
        // Started before the first tick, since that tick stops it again for an animal that doesn't
        // rest.
        StartTimer(1);
        // Nothing ticks yet while the window only comes back into sight.
        OnTimerTick();
    }
}
