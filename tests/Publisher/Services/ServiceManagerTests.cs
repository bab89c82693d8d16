/*
 * Checks how services are registered and found, how a service leads its module, how facts about
 * the player are looked up by type, and what the service log lets through. The registry is reached
 * through static calls, and xUnit creates the test class anew for each test, so a fresh Stage
 * comes before the registrations. The nested services write their callbacks into Calls lists,
 * which lets a test compare the whole order at once.
 */
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Marvet.Services.Core;
using Marvet.Services.PlayerData;

namespace Halvorn.Tests.Publisher.Services;

[Collection(LogRecorder.Turns)]
public sealed class ServiceManagerTests
{
    private readonly Stage stage = new();

    [Fact]
    public void A_service_is_registered_once_and_found_by_all_that_it_is()
    {
        var plain = ServiceManager.Register<Plain>();
        var placed = stage.World.Create("placed").Add<Placed>();
        // Placed already sits on an object in the world, so registering its type yields that
        // component instead of a second one.
        Assert.Same(placed, ServiceManager.Register<Placed>());
        Assert.Same(plain, ServiceManager.Register<Plain>());
        // The second Register returned the known instance and did not call OnRegister again.
        Assert.Equal(["register"], plain.Calls);

        Assert.Same(plain, ServiceManager.GetService<IMarked>());
        Assert.Equal([plain, placed], ServiceManager.GetServices<IService>());
        Assert.False(ServiceManager.HasService<Added>());
        Assert.Equal("Service Added NOT registered!", Assert.Throws<InvalidOperationException>(ServiceManager.GetService<Added>).Message);
        // Added is a component that nobody has placed, so registering creates it on an object
        // named SERVICES.
        Assert.Equal("SERVICES", ServiceManager.Register<Added>().Object.Name);
    }

    [Fact]
    public void Those_registered_together_learn_once_that_all_are_there()
    {
        var (heard, plain) = (0, ServiceManager.Register<Plain>());
        ServiceManager.EventAllRegistered += () => heard++;
        ServiceManager.OnRegisteredAll();
        // The repeated call must tell neither the service nor the listener a second time.
        ServiceManager.OnRegisteredAll();
        Assert.Equal(["register", "all"], plain.Calls);
        Assert.Equal(1, heard);
    }

    [Fact]
    public void A_module_service_leads_its_module()
    {
        var service = ServiceManager.Register<ShopService>();
        ServiceManager.OnRegisteredAll();
        // The module is told before its service in both phases. PreRegisterModule comes first of
        // all, yet the module must exist by then, because Calls reads it.
        Assert.Equal(["prepare", "module", "service", "module begins", "service begins"], service.Calls);

        var (first, second) = (new Shop(), new Shop());
        ModuleManager.RegisterModule(first);
        Assert.Same(second, ModuleManager.RegisterModule(second));
        // The first module handed to RegisterModule stays the one that is found, although the
        // second call returned its own argument and ShopService has a Shop too.
        Assert.Same(first, ModuleManager.GetModule<Shop>());
    }

    [Fact]
    public void Facts_about_the_player_come_from_whoever_provides_them()
    {
        Assert.False(PlayerDataUtility.TryGetData<UserId>(out _));
        ServiceManager.Register<Player>();
        Assert.Equal("5a", PlayerDataUtility.GetRequiredData<UserId>().Id);
        var missing = Assert.Throws<InvalidOperationException>(() => PlayerDataUtility.GetRequiredData<PlayerLevel>());
        Assert.EndsWith("PlayerLevel", missing.Message);
    }

    [Fact]
    public void The_log_names_the_service_and_leaves_out_what_is_not_wanted()
    {
        using var log = new LogRecorder();
        // Level 1 drops the warning and lets the error through. The level is static, so it is set
        // back to 3 before the assertions, where a failure would skip it.
        ServiceLogger.LogLevel = 1;
        ServiceLogger.Log(this, "quiet", ServiceLogger.LogTypes.Warning);
        ServiceLogger.LogFormatedError(this, "loud {0}", 1.5);
        ServiceLogger.LogLevel = 3;
        var entry = Assert.Single(log.Entries);
        Assert.Equal((LogType.Error, "<color=#ffee11><i>[ServiceManagerTests]</i></color> - \"loud 1.5\""), (entry.Type, entry.Text));
    }

    private interface IMarked;

    private sealed class Plain : IService, IMarked
    {
        public List<string> Calls { get; } = [];

        public void OnRegister() => Calls.Add("register");
        public void OnAllRegistered() => Calls.Add("all");
    }

    private sealed class Placed : Component, IService;

    private sealed class Added : Component, IService;

    private sealed class Player : IService, IPlayerDataProvider<UserId>
    {
        public UserId Value => new("5a");
    }

    private sealed class Shop : IModule
    {
        public List<string> Calls { get; set; } = [];

        public void OnRegister() => Calls.Add("module");
        public void OnGameInitialized() => Calls.Add("module begins");
        public void Dispose() { }
    }

    private sealed class ShopService : ModuleService<Shop>
    {
        /// <summary>
        /// Passes on the module's list, so that both write into one sequence.
        /// </summary>
        public List<string> Calls => Module.Calls;

        protected override void PreRegisterModule() => Calls.Add("prepare");
        protected override void OnRegisterService() => Calls.Add("service");
        protected override void OnAllServicesRegistered() => Calls.Add("service begins");
    }
}
