using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>What some characters have to say.</summary>
public interface IDialogueTemplate
{
    MongoId Id { get; set; }
    List<VODialogueText> texts { get; set; }
}
