/*
 * Groups the rows of the table "dialogues" by name and hands them to the client under ids that
 * IdOf derives from those names. Templates and texts use the same ids, so both must go on calling
 * IdOf to match.
 */
namespace Halvorn.Fennic.Server.Features.Dialogues;

/// <summary>What the characters say.</summary>
internal sealed class DialogueTemplates(Tables tables, ServerOptions options) : IFeature
{
    private readonly IReadOnlyList<IGrouping<string, Sentence>> dialogues =
        [.. tables.Read<Sentence>("dialogues").GroupBy(sentence => sentence.Id)];

    /// <summary>
    /// Filled by the first call of Has and kept, since the dialogues are read only once.
    /// </summary>
    private HashSet<string>? ids;

    /// <summary>The client knows dialogues only by 24 digits.</summary>
    public static string IdOf(string dialogue) => ObjectId.Of($"dialogue {dialogue}");

    /// <summary>The dialogue with this name, if it has been written.</summary>
    public string? Find(string name) => options.Guidance && Has(IdOf(name)) ? IdOf(name) : null;

    public bool Has(string id) => (ids ??= [.. dialogues.Select(dialogue => IdOf(dialogue.Key))]).Contains(id);

    [Templates("dialogues")]
    public object GetDialogues() => new
    {
        Dialogues = dialogues.Select(dialogue => new
        {
            _id = IdOf(dialogue.Key),
            Name = dialogue.Key,
            Texts = dialogue.Select(sentence => new { sentence.Speaker, sentence.Position, HideSpeakerWhenFinished = false }),
        }),
    };

    [Texts]
    public IEnumerable<Text> GetTexts() =>
        from dialogue in dialogues
        from sentence in dialogue
        select new Text($"{IdOf(dialogue.Key)}_{sentence.Line}_text", sentence.TextEn, sentence.TextDe);

    private sealed record Sentence(string Id, int Line, string Speaker, string Position, string TextEn, string TextDe);
}
