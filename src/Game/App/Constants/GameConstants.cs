/*
 * Keeps the server's constants in two tables, one for numbers and one for texts. GetRequest names
 * the call whose answer goes to OnTable, which sorts the entries and sets constantsReceived. Until
 * then the getters throw, and so they do for an unknown name. Whoever may come too early leaves a
 * callback, which Await calls once the flag is set.
 */
using System.Collections;
using System.Globalization;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Templates;

namespace Halvorn.Fennic.App.Constants;

/// <inheritdoc cref="IGameConstants"/>
public sealed class GameConstants(IMessageBus messageBus, ICoroutineStarter routines)
    : InitializableService(messageBus), IGameConstants, ITemplateRequester
{
    private readonly List<Action> waiting = [];
    private Dictionary<string, double>? numbers;
    private Dictionary<string, string>? texts;
    private Routine? wait;

    public bool constantsReceived { get; private set; }

    public ITemplateRequest GetRequest() => new TemplateRequest<Dictionary<string, string>>(OnTable, "util", "getGameConstantsTable");

    public bool HasNumber(string name) => numbers?.ContainsKey(name) == true;

    public float GetNumber(string name) => (float)GetNumberDouble(name);

    public double GetNumberDouble(string name) => Find(numbers, name, "Single");

    public string GetString(string name) => Find(texts, name, "String");

    /// <summary>
    /// The cast drops decimals before the choice: 0.9 gives false, 1.5 gives true, and 2 throws.
    /// </summary>
    public bool GetBool(string name) => (int)GetNumber(name) switch
    {
        0 => false,
        1 => true,
        var value => throw new InvalidCastException($"Can not convert number '{name}' with value '{value}' to bool"),
    };

    public void WaitForGameConstants(Action callback)
    {
        waiting.Add(callback);
        // One routine serves all who wait, so another starts only if there is none or the last has
        // ended.
        if (wait is null or { Done: true }) wait = routines.StartCoroutine(Await());
    }

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() => (numbers, texts, constantsReceived) = (null, null, false);

    /// <summary>
    /// A name in the other table counts as not found: GetString throws for a constant whose text is
    /// "5".
    /// </summary>
    private static T Find<T>(Dictionary<string, T>? table, string name, string kind)
    {
        if (table is null) throw new MissingTemplateException("Game Constants have not been received yet");
        return table.TryGetValue(name, out var value)
            ? value
            : throw new MissingTemplateException($"Game Constant ({kind}) '{name}' not found");
    }

    /// <summary>What can be read as a number is one, and no text.</summary>
    private void OnTable(Dictionary<string, string> table, bool loadedFromCache)
    {
        (numbers, texts, constantsReceived) = ([], [], true);
        foreach (var (name, text) in table)
        {
            // The culture is fixed so that "1.5" is a number on each machine; "1,5" is none and
            // goes to the texts.
            if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)) numbers[name] = number;
            else texts[name] = text;
        }
    }

    private IEnumerator Await()
    {
        while (!constantsReceived) yield return Wait.Seconds(0.5);
        // Copied first, because a callback may register another, and a list that changes during
        // foreach throws.
        var heard = waiting.ToArray();
        waiting.Clear();
        foreach (var callback in heard) callback();
    }
}
