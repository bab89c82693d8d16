/*
 * Adds a booster template to the inherited amount range; the base constructor copies the
 * attribute's class name into GenerateType and throws without it.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;

namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to open card packs.</summary>
[ConditionGenerator("BoosterOpenedCondition")]
public sealed class BoosterOpenedConditionGenerated : VOGeneratableAmountCondition
{
    [ExcelField("booster", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string? BoosterTemplate { get; set; }
}
