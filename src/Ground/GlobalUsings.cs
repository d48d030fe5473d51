// Every folder of the ground is a namespace, open everywhere above it.
global using Zestova.Game.Data;
global using Zestova.Game.Effects;
global using Zestova.Game.Kit;
global using Zestova.Game.Publisher;
global using Zestova.Game.Shell;
global using Zestova.Game.Statistics;
global using Zestova.Game.Tables;
