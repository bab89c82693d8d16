namespace Halvorn.Fennic.Rules.Warehouse;

/// <summary>Some pieces of one product in the warehouse, as far as counting them goes.</summary>
public interface IStack
{
    int Count { get; set; }

    /// <summary>How many of them still bring experience when they are placed.</summary>
    int XpCount { get; set; }
}
