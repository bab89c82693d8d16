using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>What some characters have to say.</summary>
public interface IDialogueTemplate
{
    MongoId Id { get; set; }

    /// <summary>What the authors call it, and by which a cutscene asks for it.</summary>
    string? Name { get; }

    List<VODialogueText> texts { get; set; }
}
