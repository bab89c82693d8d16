using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>A task as one player has it.</summary>
internal sealed class OpenTask
{
    public required string Id { get; init; }
    public required string TemplateId { get; init; }
    public DateTimeOffset Given { get; init; }
    public TaskState State { get; set; }
    public bool Follow { get; set; }
    public bool Read { get; set; }

    /// <summary>With their own targets and, once it is accepted, their start counts.</summary>
    public required IReadOnlyList<Entry> Conditions { get; set; }

    /// <summary>Only if they were drawn for it; otherwise it brings those of its template.</summary>
    public IReadOnlyList<Entry>? Rewards { get; set; }

    public DateTimeOffset? ExpirationTime { get; set; }
}
