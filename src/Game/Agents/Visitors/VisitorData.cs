namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Stands for one visitor wherever desires and wishes are handed out.</summary>
public class VisitorData
{
    public MoodType Mood { get; set; }
}
