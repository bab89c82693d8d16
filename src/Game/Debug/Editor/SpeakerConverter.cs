using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the faces that can speak.</summary>
public sealed class SpeakerConverter : ValueListConverter
{
    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) =>
        ["advisor", "mayor", "advisorsurprised"];
}
