using System.ComponentModel;
using Halvorn.Fennic.Input.Placing;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the reasons for which a lesson can wait.</summary>
public sealed class NotPlacableReasonConverter : ValueListConverter
{
    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) =>
        [NotPlacableReason.NotEnoughPlace.Reason];
}
