/*
 * Offers what the installed GetValidDonations hook returns, asked anew each time, or nothing while
 * there is no hook.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the donations.</summary>
public sealed class DonationFieldConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidDonations;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidDonations?.Invoke() ?? [];
}
