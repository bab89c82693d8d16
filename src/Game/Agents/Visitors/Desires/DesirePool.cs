using Halvorn.Fennic.Features.Shop;

namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>The desires that there are in a park: the less of a kind is built, the more of them.</summary>
public sealed class DesirePool
{
    /// <summary>At most this share of the visitors wishes for something.</summary>
    private const float Wishing = 0.25f;

    /// <summary>In a park that has everything, animals count as built to this share: one can never see enough of them.</summary>
    private const float NeverEnough = 0.5f;

    public IReadOnlyList<VOVisitorDesireTemplate> Templates { get; } =
    [
        new(VisitorDesireType.Animals, 0.9f, ShopCategory.Animal),
        new(VisitorDesireType.Decorations, 0.5f, ShopCategory.Decoration),
        new(VisitorDesireType.Stores, 0.9f, ShopCategory.Shop),
        new(VisitorDesireType.Toilets, 0.5f, ShopCategory.Toilet),
    ];

    /// <summary>The oldest first.</summary>
    public List<VOVisitorDesire> Desires { get; } = [];

    /// <summary>Makes the desires fit the counts of the templates. The oldest are met first.</summary>
    public void Refresh(int visitors)
    {
        foreach (var kind in Templates) kind.BuiltPercentage = kind.AvailableItems < 1 ? 0 : (float)kind.BuiltItems / kind.AvailableItems;
        if (Templates.All(static kind => kind.BuiltPercentage > kind.Threshold)) Templates[0].BuiltPercentage = NeverEnough;

        var most = MathF.Ceiling(visitors * Wishing / Templates.Count);
        foreach (var kind in Templates)
        {
            var wanted = (int)MathF.Ceiling(most * Math.Max(1 - kind.BuiltPercentage / kind.Threshold, 0));
            var open = Desires.FindAll(desire => desire.Template == kind);
            foreach (var met in open.SkipLast(wanted)) met.Disposing = true;
            for (var count = open.Count; count < wanted; count++) Desires.Add(new(kind));
        }
        Desires.RemoveAll(static desire => desire.Disposing);
    }
}
