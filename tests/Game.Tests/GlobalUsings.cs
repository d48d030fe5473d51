global using Zestova.Game.Ads;
global using Zestova.Game.Data;
global using Zestova.Game.Server;
global using Zestova.Game.Shell;
