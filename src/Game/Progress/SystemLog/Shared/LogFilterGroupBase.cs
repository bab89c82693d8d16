using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>Fills the grid on its object with a switch for each category of a log.</summary>
/// <typeparam name="T">What tells it the categories.</typeparam>
public abstract class LogFilterGroupBase<T> : ViewModelBehavior
{
    private readonly List<LogFilter> filters = [];

    /// <summary>A toggle with the class <see cref="LogFilter"/>.</summary>
    public Template ToggleTemplate = null!;

    /// <summary>Tells the categories that are switched on now.</summary>
    public event Action<IEnumerable<string>>? FilterChanged;

    public abstract void Init(T categories);

    public void SetFiltersActive()
    {
        foreach (var filter in filters) filter.FilterToggle.On = true;
    }

    /// <param name="withSubFilters">A category with sub types is given as these, each behind the category and an underscore.</param>
    public List<string> GetActiveFilters(bool withSubFilters) =>
    [
        .. filters.Where(static filter => filter.Active).SelectMany(filter => withSubFilters && filter.SubFilters.Length > 0
            ? filter.SubFilters.Select(subType => $"{filter.Filter}_{subType}") : [filter.Filter]),
    ];

    public string[]? GetSubTypesForFilter(string filter) => filters.Find(each => each.Filter == filter)?.SubFilters;

    public bool FilterHasSubTypes(string filter) => GetSubTypesForFilter(filter) is [_, ..];

    protected void ClearFilters()
    {
        foreach (var filter in filters) filter.Object.Destroy();
        filters.Clear();
    }

    protected void AddFilter(string category, string[]? subTypes)
    {
        var filter = ToggleTemplate.Create(Object).Find<LogFilter>()!;
        filter.FilterToggleName = category;
        filter.SetFilter(category, subTypes);
        filter.FilterToggle.Changed += OnToggleChanged;
        filters.Add(filter);
    }

    protected void OnToggleChanged() => FilterChanged?.Invoke(GetActiveFilters(withSubFilters: false));
}
