/*
 * Offers the log's categories in a dropdown and decides with Passes whether an entry is shown.
 * Init has to run first, as it fills the list of providers and the options from the same sequence.
 */
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.Choices;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>Lets the player choose, in the dropdown on its object, which categories of his log he sees.</summary>
public sealed class SystemlogFilterGroup : Component
{
    private List<IEntryDataProvider> providers = [];

    private MultiSelectDropdown Dropdown => Object.Find<MultiSelectDropdown>()!;

    public void Init(IEnumerable<IEntryDataProvider>? known)
    {
        providers = [.. known ?? []];
        Dropdown.ClearOptions();
        Dropdown.AddOptions(providers.Select(static provider => Loca.Get($"systemlog_filter_{provider.Category}")));
    }

    /// <summary>
    /// The dropdown gives the positions of the chosen options, which are also positions in
    /// providers, so both must keep the same order.
    /// </summary>
    public IEnumerable<string> GetActiveFilters() => Dropdown.Values.Select(option => providers[option].Category);

    public string[] GetSubTypesForFilter(string filter) => providers.Find(provider => provider.Category == filter)?.SubTypes ?? [];

    public bool FilterHasSubTypes(string filter) => GetSubTypesForFilter(filter).Length > 0;

    /// <summary>
    /// A category without sub types lets its entries through by type alone, otherwise the entry's
    /// sub type must be among those its provider names.
    /// </summary>
    public bool Passes(IEntry entry) => GetActiveFilters().Contains(entry.Type)
        && (!FilterHasSubTypes(entry.Type) || GetSubTypesForFilter(entry.Type).Contains(entry.SubType));
}
