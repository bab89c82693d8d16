using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Warehouse;

/// <summary>What a stored thing remembers, so that it comes back as it was. Things with matching infos share a stack.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "type")]
internal abstract record ProductInfo
{
    /// <summary>In seconds or coins: the client sorts things into stacks by its own clocks and tills, which may be this far off.</summary>
    private const int Tolerance = 2;

    /// <summary>Nothing of worth tells the two apart, so one may come back from a stack as the other.</summary>
    public virtual bool Matches(ProductInfo other) => Equals(other);

    /// <summary>What the stack remembers once it has taken one that matches. Where they differ, nobody may gain by it.</summary>
    public virtual ProductInfo Joined(ProductInfo other) => this;

    protected static bool AreNear(double one, double other) => Math.Abs(one - other) <= Tolerance;
}
