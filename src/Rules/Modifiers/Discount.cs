namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>An event makes something cheaper.</summary>
/// <param name="Kind">What.</param>
/// <param name="Percent">The share that is still paid.</param>
/// <param name="Subject">The one shop category, or type of park, enclosure or employee, that it is for.</param>
public sealed record Discount(DiscountKind Kind, int Percent, string? Subject = null) : Modifier
{
    /// <summary>Wages are back to normal when the event ends; all other prices stay low until it is removed.</summary>
    public bool Holds(bool eventIsActive) => eventIsActive || Kind != DiscountKind.Employees;
}
