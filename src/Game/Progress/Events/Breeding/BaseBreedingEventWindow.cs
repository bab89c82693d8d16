using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Progress.Events.Discounts;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>The base of the two windows about breeding: what it promises, what is cheaper, and which colours turn up.</summary>
public abstract class BaseBreedingEventWindow : EventWindow<BreedingEventWindowAction>
{
    public Text Description = null!, BreedingInfo = null!;

    /// <summary>The way to the list of the colours.</summary>
    public SceneObject VariantBase = null!;

    public ListConfig DiscountsConfig = null!;

    public List<VOAnimalVariant> Variants { get; private set; } = [];
    public List<VOAnimalTemplate> Animals { get; private set; } = [];

    protected override BreedingEvent Event => WindowAction!.CurrentEvent;

    [Operation]
    public void ShowBreeding() => Nursery.Show(this);

    [Operation]
    public void ShowVariantInfo() => Bus.Show(new ShowPopupMessage(
        this, typeof(BoostedVariantsListNotification), null,
        new BoostedVariantsListNotificationData(Animals, Variants) { Title = Loca.Get("breeding_chance_description_title_event") }));

    protected override void Init()
    {
        base.Init();
        (Variants, Animals, Description.Content) = ([], [], "");
        BreedingInfo.Content = Loca.Get(
            "breeding_event_baby_info", "chance", $"{Event.Chance}", "birth_type", Loca.Get($"birth_type_{Event.BabyAmount}"));
        var rows = Event.GetDiscountsOfType<IEventDiscount>().Select(static discount => new EventDiscountData(discount)).ToList();
        rows.AddRange(FindVariants());
        DiscountsConfig.Show(rows, static (EventDiscountViewModel row, EventDiscountData data) => row.Data = data);
        VariantBase.ActiveSelf = Event.AnimalVariants is [_, ..];
    }

    /// <summary>A colour turns up more often in every species that has it.</summary>
    /// <returns>A row for each that can be had only now.</returns>
    private IEnumerable<EventDiscountData> FindVariants()
    {
        foreach (var chance in Event.AnimalVariants ?? [])
        foreach (var animal in FavouredAnimals.Templates)
        {
            if (animal.Variants.Find(variant => variant.VariantId == chance.AnimalVariantId) is not { } variant) continue;
            Variants.Add(variant);
            if (!Animals.Contains(animal)) Animals.Add(animal);
            if (variant.RandomChance == 0 && chance.RandomChance != 0) yield return new(null, animal, variant);
        }
    }
}
