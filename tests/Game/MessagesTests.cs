using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App;
using Marvet.Services.AccountDeletion;

namespace Halvorn.Tests.Game;

/// <summary>The bus delivers to those who ask for the very class that a publisher names. Whoever errs in that is heard by nobody.</summary>
public sealed class MessagesTests
{
    private static readonly Assembly[] Code = [typeof(IMessageBus).Assembly, typeof(UserAccountDeletionService).Assembly, typeof(FennicGame).Assembly];

    /// <summary>What anybody may want to know one day.</summary>
    private static readonly string[] Unheard =
    [
        "AllUsersReceivedMessage", "AnimalFreedRehabMessage", "AnimalTransportedFromRehabMessage", "AttachMessage", "CutsceneStartedMessage",
        "FriendParkHandeledMessage", "GameEntityClickedMessage", "InitialVisitorsSpawnedMessage", "LoadResourceFailedMessage",
        "LoadResourceSucceededMessage", "NoDropTargetFoundMessage", "PiggyBankActivatedMessage", "PmaTaskReceivedMessage",
        "ResolutionChangedMessage", "TaskDeclinedMessage", "ToggleEffectsMessage", "TutorialFinishedMessage", "UpgradeChangedMessage",
        "WaitingForServerCommunicationMessage",
    ];

    /// <summary>What anybody may ask for one day.</summary>
    private static readonly string[] Unsent =
    [
        "AnimateHintMessage", "BuyItemMessage", "MoreFuelMessage", "RefreshContextMenuMessage", "SetPopupManagerFlagMessage", "SwipeControlMessage",
        "UpdatingDownloadProgressMessage",
    ];

    [Fact]
    public void Each_message_is_sent_and_heard()
    {
        var calls = Code.SelectMany(static assembly => CallsFor(assembly.ManifestModule))
            .ToLookup(static call => call.Publishes, static call => call.Message);
        // Some classes name the message that they await in their base class.
        var awaited = Code.SelectMany(static assembly => assembly.GetTypes())
            .SelectMany(static type => type.BaseType?.GetGenericArguments() ?? [])
            .Union(calls[false]);
        Assert.Equal(Unheard, Names(calls[true].Except(awaited)));
        Assert.Equal(Unsent, Names(awaited.Where(IsMessage).Except(calls[true])));
    }

    private static IEnumerable<string> Names(IEnumerable<Type> messages) => messages.Select(static message => message.Name).Order(StringComparer.Ordinal);

    private static bool IsMessage(Type type) => type is { IsGenericParameter: false, IsAbstract: false } && type.IsAssignableTo(typeof(IMessage));

    /// <summary>All calls of generic methods for a message. Those that don't publish it await it, whatever they are called.</summary>
    private static List<(Type Message, bool Publishes)> CallsFor(Module module)
    {
        using var file = new PEReader(File.OpenRead(module.FullyQualifiedName));
        return
        [
            .. from row in Enumerable.Range(1, file.GetMetadataReader().GetTableRowCount(TableIndex.MethodSpec))
               let call = Resolve(module, MetadataTokens.GetToken(MetadataTokens.MethodSpecificationHandle(row)))
               where call is not null
               from message in call.GetGenericArguments()
               where IsMessage(message)
               select (message, call.Name.StartsWith(nameof(IMessageBus.Publish), StringComparison.Ordinal))
        ];
    }

    /// <returns>None for a call inside of a generic method, which names the message only to whoever calls that.</returns>
    private static MethodBase? Resolve(Module module, int call)
    {
        try { return module.ResolveMethod(call); }
        catch (ArgumentException) { return null; }
    }
}
