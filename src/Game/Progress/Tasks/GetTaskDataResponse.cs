namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>The templates of all tasks but those of the season.</summary>
public sealed class GetTaskDataResponse
{
    public VOTaskTemplate[] Templates { get; set; } = [];
    public VOTaskTemplate[] Daily { get; set; } = [];
}
