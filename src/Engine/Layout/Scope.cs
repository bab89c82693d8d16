namespace Halvorn.Engine.Layout;

/// <summary>Where in a file the reader is: an object and those above it.</summary>
/// <param name="Border">Names inside a template mean nothing to those outside, since there may be many of it.</param>
internal sealed record Scope(Plan Plan, Scope? Above, bool Border = false)
{
    /// <summary>The class of the nearest view model.</summary>
    public Type? Owner
    {
        get
        {
            for (var at = this; at is not null; at = at.Border ? null : at.Above)
                if (at.Plan.Owner >= 0) return at.Plan.Components[at.Plan.Owner].Type;
            return null;
        }
    }

    /// <summary>Whether anyone here or above is a view model, also outside of a template.</summary>
    public bool Owned => Plan.Owner >= 0 || Above is { Owned: true };

    public bool Has(string operation) =>
        Plan.Components.Exists(made => made.Members.Operation(operation) is not null || made.Type.IsAssignableTo(typeof(IInvoke)))
        || Above?.Has(operation) == true;
}
