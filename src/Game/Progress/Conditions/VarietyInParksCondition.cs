/*
 * Lets one Sought, given by the subclass, decide which park is shown, which things count and which
 * templates match.
 */
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts how many different things of those that are sought stand in all of the player's parks.</summary>
public abstract class VarietyInParksCondition<TTemplate, TData> : BaseVarietyInParkCondition<TTemplate>
    where TTemplate : VOParkObjectTemplate where TData : VOParkObject
{
    protected abstract Sought Sought { get; }

    protected override string? Region => Sought.Park;

    /// <summary>
    /// Three things of one template give its id three times.
    /// </summary>
    protected override IEnumerable<string> Counted =>
        Specimens.Everywhere<TData>().Where(Sought.Matches).Select(static thing => thing.Template);

    /// <summary>
    /// A template stands in no park, so only the kind is compared.
    /// </summary>
    protected override bool CheckTemplateMatch(TTemplate template) =>
        new Sought(Kind: Sought.Kind).Matches(new Specimen("", $"{template.Id}", Specimens.KindOf(template)));

    protected override long CalcProgress() => Sought.Variety(Specimens.Everywhere<TData>());
}
