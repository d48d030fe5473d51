// Every folder of the game is a namespace, open everywhere in the game, its tests and the workbench.
// When two add the same line, git keeps both: that does no harm.
#pragma warning disable CS0105
global using Zestova.Game.Ads;
global using Zestova.Game.Daily;
global using Zestova.Game.Data;
global using Zestova.Game.Decoration;
global using Zestova.Game.Effects;
global using Zestova.Game.Events;
global using Zestova.Game.Gifts;
global using Zestova.Game.Kit;
global using Zestova.Game.Kitchen;
global using Zestova.Game.Kitchen.Restaurants;
global using Zestova.Game.Progression;
global using Zestova.Game.Publisher;
global using Zestova.Game.Results;
global using Zestova.Game.Server;
global using Zestova.Game.Settings;
global using Zestova.Game.Shell;
global using Zestova.Game.Shift;
global using Zestova.Game.Social;
global using Zestova.Game.Startup;
global using Zestova.Game.Startup.Downloads;
global using Zestova.Game.Statistics;
global using Zestova.Game.Store;
global using Zestova.Game.Tables;
global using Zestova.Game.Tutorials;
global using Zestova.Game.Upgrades;
global using Zestova.Game.WorldMap;
