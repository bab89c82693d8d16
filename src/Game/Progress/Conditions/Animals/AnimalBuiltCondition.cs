/*
 * Names the statistic that counts animals of one enclosure type and leads the player to a species
 * that would raise it. BaseBuiltCondition wraps the name from GetFieldName into the full statistic
 * field.
 */
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Animals;

/// <summary>Counts the animals of one type of enclosure that move in.</summary>
public class AnimalBuiltCondition : BaseBuiltCondition
{
    public EnclosureType Category { get; set; }

    protected override string IconName => Key("icon_category", Category);

    public override string GetTaskText() => Say(Key("task_build_animal", Category, "text"));

    /// <summary>
    /// Warehouse and shop are searched with the same check. The shop opens only if no fitting stack
    /// is stored.
    /// </summary>
    public override void OnClick() => OpenWarehouseOrShop<VOAnimalTemplate>(
        ConstructionCategory.Animal, species => species.AllowedEnclosureType == Category,
        ShopCategory.Animal, CategoryOf(Category));

    protected override string GetFieldName() => Counters.Animals($"{Category}");
}
