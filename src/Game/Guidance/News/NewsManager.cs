using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News;

/// <inheritdoc cref="INewsManager"/>
public sealed class NewsManager(IMessageBus messageBus, ICoroutineStarter routines) : InitializableService(messageBus), INewsManager
{
    /// <summary>The parks whose news the player has been told.</summary>
    private readonly HashSet<string> told = [];

    private MessageSubscriptionToken? firstRefresh;
    private Routine? opening;
    private NewsWindowAction? rest;

    public override int PriorityNum => 8;
    public bool Returns => rest is not null;

    public void ShowWindow() => Open(new(shouldClose: false));

    public void ReturnLater(bool ofPark) => rest = new(shouldClose: true, comesBack: true, ofPark);

    public bool TellsFirst(string park) => told.Add(park);

    /// <summary>Once in each run, as soon as the server has told how the park is.</summary>
    protected override void InitializeSelf()
    {
        firstRefresh = AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(_ =>
        {
            firstRefresh!.Dispose();
            opening = routines.StartCoroutine(OpenFirst());
        }));
        AddSubscribtionForCleanup(Bus.Subscribe<WindowClosedMessage>(_ => OnWindowClosed()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        routines.StopCoroutine(opening);
        told.Clear();
        rest = null;
    }

    private void OnWindowClosed()
    {
        if (Returns && ServiceLocator.GetService<INavigator>().CurrentNavigate is null) routines.StartCoroutine(ComeBack());
    }

    private IEnumerator OpenFirst()
    {
        yield return Wait.Until(static () => FreeMoment.IsFree);
        Open(new(shouldClose: true));
    }

    /// <summary>Not if the player has closed a window to place something, for the menu of a thing, or to set out for another park.</summary>
    private IEnumerator ComeBack()
    {
        yield return null;
        if (rest is not { } action) yield break;
        rest = null;
        if (ServiceLocator.GetService<IInputManager>().IsDefaultInputMode() && ParkInputComponent.Instance is not { ContextMenuOpen: true }
            && !ServiceLocator.GetService<IInstanceManager>().Switching)
            Open(action);
    }

    private void Open(NewsWindowAction action) =>
        Bus.Publish(new Navigate(this, typeof(NewsWindow), mode: WindowMode.None, windowAction: action));
}
