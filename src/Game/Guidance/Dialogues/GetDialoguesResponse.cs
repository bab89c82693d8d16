namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>All dialogues that the server has.</summary>
public sealed class GetDialoguesResponse
{
    public List<VODialogueTemplate> Dialogues { get; set; } = [];
}
