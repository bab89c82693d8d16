namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>The tasks that a player has before him, oldest first.</summary>
[Document("OpenTasks")]
internal sealed class OpenTasks
{
    public List<OpenTask> Tasks { get; set; } = [];

    public OpenTask this[string id] => Tasks.Find(task => task.Id == id) ?? throw new Refusal($"There is no task \"{id}\".");
}
