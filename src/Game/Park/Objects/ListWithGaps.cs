namespace Halvorn.Fennic.Park.Objects;

/// <summary>A list from which empty entries were left out when it was read.</summary>
internal interface IHasGaps
{
    int Gaps { get; }
}

/// <inheritdoc cref="IHasGaps"/>
internal sealed class ListWithGaps<T> : List<T>, IHasGaps
{
    public int Gaps { get; set; }
}
