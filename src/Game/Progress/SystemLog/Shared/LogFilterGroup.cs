namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>A switch for each feature that writes into a log.</summary>
public class LogFilterGroup : LogFilterGroupBase<IEnumerable<IEntryDataProvider>>
{
    public override void Init(IEnumerable<IEntryDataProvider> categories)
    {
        ClearFilters();
        foreach (var provider in categories) AddFilter(provider.Category, provider.SubTypes);
    }
}
