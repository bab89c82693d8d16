/*
 * Offers what the installed GetValidDialogues hook returns, asked anew each time, or nothing while
 * there is no hook.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the dialogues.</summary>
public sealed class DialogueFieldConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidDialogues;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidDialogues?.Invoke() ?? [];
}
