/*
 * Fills two dropdowns with options in Init, opens one of them in LateInit once its options exist,
 * and writes what is chosen into texts.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Choices;

namespace Halvorn.Gallery.Kit;

/// <summary>Says which things its filters let through.</summary>
public sealed class ChoicesView : ViewModelBehavior
{
    private static readonly string[] Animals = ["lion", "elephant", "flamingo", "penguin", "panda"];

    public MultiSelectDropdown Species = null!, Needs = null!;
    public Text Result = null!, Tab = null!;

    protected override void Init()
    {
        var words = World.System<Wording>();
        var animals = Animals.Select(animal => new OptionData(words[animal]));
        // The entry for all comes first, so the animals start at index 1.
        Species.Options = [new OptionData(words["shop_all"], "paw", IsLonerOption: true), .. animals];
        Needs.Options = [new("1", "food"), new("2", "water"), new("3", "play"), new("4", "medicine")];
    }

    protected override void LateInit() => Species.Open();

    [Operation]
    public void OnSpeciesChanged(int[] chosen) => Result.Content = string.Join(", ", chosen.Select(option => Species.Options[option].Text));

    [Operation]
    public void OnTabChanged(int tab) => Tab.Content = $"{tab + 1}";
}
