using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>Passes on, with the parks of its achievement, when a condition comes close to its target or reaches it.</summary>
public sealed class ConditionWrapper : IDisposable
{
    public ConditionWrapper(ICondition condition, IReadOnlyList<ParkType>? parkTypes)
    {
        (Condition, ParkTypes) = (condition, parkTypes ?? []);
        condition.OnFullfilled += Fulfilled;
        condition.OnAlmostFulfilledChanged += AlmostFulfilled;
    }

    public event Action<ConditionWrapper>? OnFulfilled;

    /// <summary>With 1 when it has come close, and with -1 when it is so no more.</summary>
    public event Action<int, IReadOnlyList<ParkType>>? OnAlmostFulfilled;

    public ICondition Condition { get; }
    public IReadOnlyList<ParkType> ParkTypes { get; }

    public void Dispose()
    {
        Condition.OnFullfilled -= Fulfilled;
        Condition.OnAlmostFulfilledChanged -= AlmostFulfilled;
    }

    private void Fulfilled(ICondition condition) => OnFulfilled?.Invoke(this);

    private void AlmostFulfilled(int change) => OnAlmostFulfilled?.Invoke(change, ParkTypes);
}
