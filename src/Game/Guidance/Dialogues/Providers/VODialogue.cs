/*
 * Pairs a dialogue's id with whether it has been read, initially false.
 */
using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Guidance.Dialogues.Providers;

/// <inheritdoc cref="IDialogue"/>
public sealed class VODialogue : IDialogue
{
    public MongoId DialogueId { get; set; } = new();

    public bool Read { get; set; }
}
