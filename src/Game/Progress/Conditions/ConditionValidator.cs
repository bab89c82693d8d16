namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Watches some conditions, and hears when all of them are fulfilled.</summary>
public abstract class ConditionValidator
{
    public abstract ICondition[] GetConditions();

    /// <summary>If all are fulfilled already, it hears so at once. Without any condition it never does.</summary>
    public void Register()
    {
        foreach (var condition in GetConditions())
        {
            condition.OnFullfilled += OnConditionFulfilled;
            condition.Register();
        }
    }

    public void DeRegister()
    {
        foreach (var condition in GetConditions())
        {
            condition.OnFullfilled -= OnConditionFulfilled;
            condition.DeRegister();
        }
    }

    /// <summary>Those that count messages begin again; those that measure a state stay as they are.</summary>
    public void ResetConditions()
    {
        foreach (var condition in GetConditions())
        {
            condition.DeRegister();
            condition.Register();
            condition.OnFullfilled -= OnConditionFulfilled;
            condition.OnFullfilled += OnConditionFulfilled;
        }
        CheckAllFullfilled();
    }

    protected abstract void OnAllConditionsFulfilled();

    private void OnConditionFulfilled(ICondition condition) => CheckAllFullfilled();

    private void CheckAllFullfilled()
    {
        if (Array.TrueForAll(GetConditions(), static condition => condition.Fulfilled)) OnAllConditionsFulfilled();
    }
}
