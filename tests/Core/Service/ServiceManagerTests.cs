/*
 * Covers how ServiceManager registers, builds and hands out services, and how ServiceLocator holds
 * one container for the process. The private types at the end form small dependency graphs: Zoo
 * needs a Keeper, while Hen and Egg need each other. The Activated event fills a list that shows
 * the order in which instances are finished.
 */
using Halvorn.Core.Service;

namespace Halvorn.Tests.Core.Service;

public sealed class ServiceManagerTests
{
    private readonly ServiceManager container = new();
    private readonly List<object> activated = [];

    public ServiceManagerTests() => container.Activated += activated.Add;

    [Fact]
    public void A_service_is_built_once_after_what_it_needs()
    {
        // Zoo is registered before the Keeper it needs, so the order of registration must not
        // matter; the activated list below shows that Keeper is still built first.
        container.RegisterSingleton<IZoo, Zoo>();
        container.RegisterSingleton<IKeeper, Keeper>();
        container.RegisterAlias<IEmployer, IZoo>();
        container.LoadServices();

        var zoo = Assert.IsType<Zoo>(container.GetService<IZoo>());
        Assert.Same(container.GetService<IKeeper>(), zoo.Keeper);
        // No IVisitor is registered, and the constructor gets null for it instead of the build
        // failing.
        Assert.Null(zoo.Visitor);
        Assert.Same(zoo, container.GetService<IEmployer>());
        Assert.Equal([zoo.Keeper, zoo], activated);

        // BuildInstance makes a new object each time and leaves the singleton alone.
        Assert.NotSame(zoo, container.BuildInstance<Zoo>());
    }

    [Fact]
    public void A_key_is_never_waived_but_who_names_none_takes_any()
    {
        container.RegisterInstance<IKeeper>("night", new Keeper());
        var night = container.GetService<IKeeper>("night");

        Assert.Same(night, container.GetService<IKeeper>());
        // A request without a key accepts the entry for "night", but a request for an unknown key
        // does not fall back to it.
        Assert.Null(container.GetService<IKeeper>("day"));
        Assert.False(container.HasService<IKeeper>("day"));
        Assert.True(container.HasService("night"));
        Assert.False(container.HasService((string?)null));

        // The only entry of the type takes the new registration.
        container.RegisterPerRequest<IKeeper, Keeper>();
        Assert.NotSame(night, container.GetService<IKeeper>("night"));
        Assert.NotSame(container.GetService<IKeeper>(), container.GetService<IKeeper>());
    }

    [Fact]
    public void Services_that_need_each_other_are_named()
    {
        container.RegisterSingleton<IHen, Hen>();
        container.RegisterSingleton<IEgg, Egg>();

        var error = Assert.Throws<InvalidOperationException>(() => container.GetService<IHen>());
        // The message ends with the chain of types, from the one asked for to the point where it
        // comes round again.
        Assert.EndsWith($"{typeof(Hen)} > {typeof(Egg)} > {typeof(Hen)}", error.Message);

        // The failure leaves nothing behind.
        container.RegisterInstance<IEgg>(null, new Egg(null));
        Assert.NotNull(container.GetService<IHen>());
    }

    [Fact]
    public void An_object_from_elsewhere_gets_the_services_that_there_are()
    {
        container.RegisterSingleton<IKeeper, Keeper>();
        var visitor = new Visitor();
        // The container did not build this object, so it fills the settable properties. IZoo is
        // not registered and its property stays null.
        container.InjectDependencies(visitor);

        Assert.Same(container.GetService<IKeeper>(), visitor.Guide);
        Assert.Null(visitor.Zoo);
    }

    [Fact]
    public void A_run_has_one_locator()
    {
        ServiceLocator.Instance = container;
        Assert.Throws<InvalidOperationException>(() => ServiceLocator.Instance = new ServiceManager());
        Assert.Same(container, ServiceLocator.Instance);
        // Instance is static and refuses a second container, so it has to be released here before
        // another can be set.
        ServiceLocator.Close();
        Assert.Null(ServiceLocator.Instance);
    }

    private interface IKeeper;
    private interface IVisitor;
    private interface IEmployer;
    private interface IZoo;
    private interface IHen;
    private interface IEgg;

    private sealed class Keeper : IKeeper;

    private sealed class Hen(IEgg egg) : IHen { public IEgg Egg => egg; }

    private sealed class Egg(IHen? hen) : IEgg { public IHen? Hen => hen; }

    private sealed class Zoo(IKeeper keeper, IVisitor visitor) : IZoo, IEmployer
    {
        /// <summary>
        /// A parameterless choice for the container. If it were taken, Keeper would be null and the
        /// first test would fail.
        /// </summary>
        public Zoo() : this(null!, null!) { }

        public IKeeper Keeper => keeper;
        public IVisitor Visitor => visitor;
    }

    private sealed class Visitor
    {
        public IKeeper? Guide { get; set; }
        public IZoo? Zoo { get; set; }
    }
}
