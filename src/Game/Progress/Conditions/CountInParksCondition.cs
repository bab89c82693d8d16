/*
 * Joins two counts: the base class tests single entities through CheckEntityMatch, and
 * CalcProgress adds what lies elsewhere. Both use the same Sought, so they agree on what fits.
 */
using System.ComponentModel;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts the things that are sought in all of the player's parks.</summary>
public abstract class CountInParksCondition<TData> : BaseInParkCondition where TData : VOParkObject
{
    /// <summary>Only this park counts.</summary>
    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    /// <summary>
    /// Nothing here reads ParkTemplateId, so a subclass has to put it into this for the limit to
    /// hold.
    /// </summary>
    protected abstract Sought Sought { get; }

    protected override bool CheckEntityMatch(GameEntity entity, bool checkPark) =>
        Specimens.Of<TData>(entity) is { } thing && Sought.Matches(thing);

    protected override long CalcProgress() => base.CalcProgress() + Sought.Count(Specimens.Elsewhere<TData>());
}
