namespace Halvorn.Fennic.Server.Features.Conditions;

/// <summary>The conditions that count nothing here, as this server keeps no record of their subject. Their opposites hold.</summary>
internal sealed class UnrecordedConditions : IFeature
{
    [Condition] public int Probability() => 0;
}
