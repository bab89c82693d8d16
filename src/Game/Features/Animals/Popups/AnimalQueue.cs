using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>The animals that wait to be shown by one popup. They can join before it opens and while it is open.</summary>
/// <typeparam name="TPopup">Each popup has a queue of its own.</typeparam>
public sealed class AnimalQueue<TPopup> where TPopup : INotification
{
    private readonly List<AnimalDataProvider> animals = [];

    /// <summary>One has joined, or all have been sent away.</summary>
    public event Action? Changed;

    public static AnimalQueue<TPopup> Current => World.Current.System<AnimalQueue<TPopup>>();

    public IReadOnlyList<AnimalDataProvider> QueuedAnimals => animals;
    public int QueueCount => animals.Count;

    /// <summary>The popup is open or waits for its turn, and will show whoever joins.</summary>
    public bool HasPopup => PopupManager.Instance is { } popups
        && (popups.GetActiveNotification() is TPopup { IsOpen: true } || popups.TryGetEnqueuedNotificationByType<TPopup>(out _));

    public bool Contains(AnimalDataProvider animal) => animals.Contains(animal);

    public void AddAnimalToQueue(AnimalDataProvider animal)
    {
        if (Contains(animal)) return;
        animals.Add(animal);
        Changed?.Invoke();
    }

    /// <summary>For the one that the popup is just opening for.</summary>
    public void PutFirstIfMissing(AnimalDataProvider animal)
    {
        if (!Contains(animal)) animals.Insert(0, animal);
    }

    /// <summary>It has been dealt with, or has left the park.</summary>
    public void Remove(AnimalDataProvider animal)
    {
        if (animals.Remove(animal) && animals.Count == 0) PopupManager.Instance?.Withdraw<TPopup>();
    }

    public void ClearQueue()
    {
        animals.Clear();
        Changed?.Invoke();
    }
}
