namespace Halvorn.Fennic.Server.Features.Construction;

/// <summary>Something that has to be built before it can be used.</summary>
internal interface IConstruction
{
    string TemplateId { get; }

    /// <summary>When it will be finished; none once it is.</summary>
    DateTimeOffset? CompletionTime { get; set; }
}
