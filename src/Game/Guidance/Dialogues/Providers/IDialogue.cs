using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Guidance.Dialogues.Providers;

/// <summary>A dialogue that somebody has ready for the player.</summary>
public interface IDialogue
{
    MongoId DialogueId { get; }
    bool Read { get; set; }
}
