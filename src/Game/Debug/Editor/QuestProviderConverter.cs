using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists who can set a task: nobody, or one of the villagers.</summary>
public sealed class QuestProviderConverter : ValueListConverter
{
    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) =>
        [null, .. ExcelFieldConverter.Column("villagers")];
}
