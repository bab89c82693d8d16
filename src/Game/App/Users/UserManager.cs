using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Login;

namespace Halvorn.Fennic.App.Users;

/// <inheritdoc cref="IUserManager"/>
public sealed class UserManager : InitializableService, IUserManager
{
    private readonly UserService service;

    public UserManager(IMessageBus messageBus, UserService service) : base(messageBus)
    {
        this.service = service;
        service.getUser.OnComplete += user =>
        {
            User = user;
            Bus.Publish(new UserDataReceivedMessage(this, user));
        };
    }

    public override int PriorityNum => 1;
    public IUser User { get; private set; } = new GetUserResponse();

    protected override void InitializeSelf()
    {
        User = new GetUserResponse();
        AddSubscribtionForCleanup(Bus.Subscribe<UserLoggedInMessage>(_ => service.GetUser()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }
}
