// Every feature is a namespace, open in all others, the tests and the workbench; so is the ground (src/Ground/GlobalUsings.cs).
// When two add the same line, git keeps both: that does no harm.
#pragma warning disable CS0105
global using Zestova.Game.Ads;
global using Zestova.Game.Daily;
global using Zestova.Game.Decoration;
global using Zestova.Game.Events;
global using Zestova.Game.Gifts;
global using Zestova.Game.Kitchen;
global using Zestova.Game.Kitchen.Restaurants;
global using Zestova.Game.Progression;
global using Zestova.Game.Results;
global using Zestova.Game.Server;
global using Zestova.Game.Settings;
global using Zestova.Game.Shift;
global using Zestova.Game.Social;
global using Zestova.Game.Startup;
global using Zestova.Game.Startup.Downloads;
global using Zestova.Game.Store;
global using Zestova.Game.Tutorials;
global using Zestova.Game.Upgrades;
global using Zestova.Game.WorldMap;
