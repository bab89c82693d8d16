using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>A counter with a target, which a trigger, a task or an achievement waits for.</summary>
[JsonConverter(typeof(IConditionConverter))]
public interface ICondition
{
    event ConditionFulfilled? OnFullfilled;
    event ConditionProgressChange? OnProgressChanged;
    event ConditionAlmostFulfilledChange? OnAlmostFulfilledChanged;

    long Target { get; set; }

    /// <summary>It is read without the start count, but written with it.</summary>
    long Progress { get; set; }

    bool Fulfilled { get; }
    bool AlmostFulfilled { get; }

    /// <summary>The task with how far it is.</summary>
    string GetProgressText();

    string GetTaskText();

    /// <summary>It begins to listen, and knows its progress at once.</summary>
    void Register();

    /// <summary>It stops listening, and keeps what it has counted.</summary>
    void DeRegister();

    /// <summary>Counts anew if it measures how things are: they may have changed without a word.</summary>
    void Recount();

    /// <summary>The actions of its owner have been carried out.</summary>
    void CleanUp();

    /// <summary>What it has to tell the server.</summary>
    Dictionary<string, object?> GetParams();
}
