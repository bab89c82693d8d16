/*
 * Ties the inherited amount range to one product id; the base constructor reads the attribute to
 * fill GenerateType.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Generation.Actions;

/// <summary>A generated reward: some pieces of one product.</summary>
[ActionGenerator(typeof(AddProductAction))]
public sealed class AddSpecificProductAction : VOGeneratableAction
{
    /// <summary>
    /// The id may refer to either items or parts.
    /// </summary>
    [ExcelField("items", "identifier", canBeNull: false)]
    [ExcelField("parts", "identifier", canBeNull: false)]
    [TypeConverter(typeof(ExcelFieldConverter))]
    public string ProductId { get; set; } = "";
}
