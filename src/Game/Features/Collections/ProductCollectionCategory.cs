namespace Halvorn.Fennic.Features.Collections;

/// <summary>How hard a collection is to complete.</summary>
public enum ProductCollectionCategory
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
}
