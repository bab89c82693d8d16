namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>A scene as the steps of the simulation see it.</summary>
public interface ISimulationTarget
{
    List<Body> Bodies { get; }
    List<IBarricadeProvider> Barricades { get; }

    /// <summary>Each one once, in the order of their bodies.</summary>
    IEnumerable<Contact> Contacts { get; }

    void Add(Body body);
    bool Remove(Body body);
    void Add(IBarricadeProvider barricadeProvider);
    void Remove(IBarricadeProvider barricadeProvider);

    /// <summary>Walks <see cref="Contacts"/> without garbage.</summary>
    void OperateOnContacts(Action<Contact> action);

    /// <summary>Ends the contacts of those who have parted, and begins those of who have met.</summary>
    void UpdateContacts();
}
