namespace Halvorn.Fennic.Agents.Behaviours;

/// <summary>What somebody says when he has come so far along his way.</summary>
public sealed class DialogueWaypoint(float distanceLocation, string dialogueLoca)
{
    public float DistanceLocation => distanceLocation;
    public string DialogueLoca => dialogueLoca;
    public bool Visited { get; set; }
}
